/** @jest-environment node */
import type { EavListCellModel } from '@/eav/lists';
import { EAVInitApplicationData, type EavFieldType, type EavRecord, type FieldRecord } from '@/eav/model';
import { EavModelFactory } from '@/eav/records';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import type { BidRecord } from './bid';
import './bid/list';
import './contact/list';
import './egrn/list';
import './order-development/list';
import './order-lawyer/list';
import './order-marketing/list';
import './task/list';
import './user/list';
import { EEavTaskState, taskServiceInit } from './task';
import type { TaskListModel } from './task/TaskListModel';

/**
 * Fields by external id: the first item of each tuple is the field's type, the rest are its
 * values. A tuple of the type alone stands for a field that is present but has no values.
 */
type Values = Record<string, [EavFieldType, ...unknown[]]>;

/**
 * Turns the short form into field records: { name: ['string', { value: 'Продажа' }] } gives one
 * field with external_id and label 'name', type 'string' and one value. Every field gets field_id
 * 1, so only the external id and the label tell them apart.
 */
const fieldsOf = (values: Values): FieldRecord[] =>
  Object.entries(values).map(([external_id, [type, ...items]]) => ({
    external_id,
    field_id: 1,
    type,
    label: external_id,
    values: items,
  }));

/**
 * What is passed as rest is spread last, so it adds to the defaults or replaces them; the cases
 * use it for status and object_realty, which lie outside the fields.
 */
const record = (alias: string, values: Values, rest: Partial<BidRecord> = {}): BidRecord => ({
  id: 47,
  alias,
  title: 'Запись',
  application: { alias, title: 'Раздел', id: 3 },
  fields: fieldsOf(values),
  ...rest,
});

/**
 * The options of the task's state. The task test relies on these ids and texts: its records carry
 * an empty text and expect the one given here.
 */
const states = [
  { id: 501, text: 'В работе', code: EEavTaskState.active },
  { id: 502, text: 'Завершена', code: EEavTaskState.completed },
];
/**
 * Given to every cell, whatever its application, so no case runs with an empty list of statuses.
 */
const statuses = [{ id: 600, title: 'Первый контакт', alias: 'bid_new' }];

/**
 * Builds the cell through the factory, with a template made to fit the record. Only a task's
 * template has a field, the state with its options, because a task's status is expected to come
 * from them. The cast to M is not checked, so the caller must name the class that the factory
 * makes for the alias.
 */
function cell<M extends EavListCellModel>(model: EavRecord): M {
  const { alias, application } = model;
  const state = { ...fieldsOf({ state: ['category'] })[0]!, config: { settings: { options: states } } };
  const template = { id: 1, alias, title: '', application, fields: alias === 'task' ? [state] : [] };
  const initData = new EAVInitApplicationData({ alias, application, template, statuses });
  return EavModelFactory.getListCellModel({ model, initData }) as M;
}

/**
 * A client's names and phone lie in the relation's badge, not among the bid's own fields, so they
 * are built with a second call of fieldsOf.
 */
const client = (values: Values) => ({
  value: { id: 1, title: '', app: { alias: 'contact' } },
  relationship_badge: { fields: fieldsOf(values) },
});
/**
 * A name left out still makes a field, with an undefined value. So names() gives a client whose
 * three name fields are all there but blank, which is not the same as a bid without a client.
 */
const names = (first?: string, last?: string, third?: string): Values => ({
  first_name: ['string', { value: first }],
  last_name: ['string', { value: last }],
  third_name: ['string', { value: third }],
});
/**
 * The cast keeps the pair a tuple; without it TypeScript infers a plain array, which doesn't fit
 * Values.
 */
const date = (text: string) => ['date', { value: { date: text } }] as [EavFieldType, unknown];
const option = (text: string) => ['category', { id: 1, text }] as [EavFieldType, unknown];
/**
 * Meant for the last argument of record. Among the extracts the alias decides what the subtitle
 * tells: the hours taken, the start or the reason of a failure.
 */
const status = (alias: string) => ({ status: { id: 1, title: 'Статус', alias } });

// Titles are compared to the letter, including the spaces that blank names leave: 'Анна Ветрова '
// has no third name, ' Петрова ' has neither first nor third. Times move to the user's zone, ten
// hours ahead of UTC: 22:30 UTC on 31 May becomes 08:30 on 1 June, and 09:00+03:00 becomes 16:00.
// From 'Агент 8 916 402' only '8' is taken, as the run of digits ends at the space.
test.each([
  {
    case: 'a bid by its client',
    model: record('bid', {
      client: [
        'relation',
        client({ ...names('Анна', 'Ветрова'), phone: ['phone', { value: '9161234567' }] }),
      ],
    }),
    title: 'Анна Ветрова ',
    subtitle: '+79161234567',
  },
  {
    case: 'a bid by its client, whose names come bare',
    model: record('bid', {
      client: ['relation', client({ first_name: ['string', 'Анна'], last_name: ['string', 'Ветрова'] })],
    }),
    title: 'Анна Ветрова ',
    subtitle: 'Без телефона',
  },
  {
    case: 'a nameless client by the first digits of the title',
    model: record('bid', {
      client: ['relation', client({ ...names(), title: ['string', { value: 'Агент 8 916 402' }] })],
    }),
    title: 'Клиент без имени',
    subtitle: '8',
  },
  { case: 'a bid of nobody', model: record('bid', {}), title: 'Клиент без имени', subtitle: 'Без телефона' },
  {
    case: 'an order to the lawyers with its time in the user’s zone',
    model: record('order-lawyer', {
      serviceType: option('Проверка'),
      executionDate: date('2024-05-31T22:30:00+00:00'),
    }),
    title: 'Проверка',
    subtitle: 'сб. 01 июня 2024, 08:30',
  },
  {
    case: 'an order without a date that can be read',
    model: record('order-marketing', {
      type_service: option('Фото'),
      desired_market_at: date('скоро'),
    }),
    title: 'Фото',
    subtitle: '',
  },
  {
    case: 'an extract that took no time',
    model: record(
      'egrn',
      { type: option('О правах'), executionTime: ['integer', { value: 0 }] },
      status('egrn_success'),
    ),
    title: 'О правах',
    subtitle: undefined,
  },
  {
    case: 'a finished extract',
    model: record('egrn', { executionTime: ['integer', { value: 5 }] }, status('egrn_success')),
    title: '',
    subtitle: 'Сделали за 5ч',
  },
  {
    case: 'an extract on its way',
    model: record('egrn', { executionDate: date('2024-06-01T09:00:00+03:00') }, status('egrn_sent')),
    title: '',
    subtitle: 'Начали 01 июня в 16:00',
  },
  {
    case: 'a new extract by the reason it failed before',
    model: record('egrn', { failReason: option('Номер не найден') }, status('egrn_new')),
    title: '',
    subtitle: 'Номер не найден',
  },
  {
    case: 'an employee without a first name',
    model: record('user', {
      lastName: ['string', { value: 'Петрова' }],
      position: [
        'relation',
        ...['Агент', 'Юрист'].map((title, id) => ({ value: { id, title, app: { alias: 'position' } } })),
      ],
    }),
    title: ' Петрова ',
    subtitle: 'Агент, Юрист',
  },
  {
    case: 'a contact by the main phone',
    model: record('contact', { main_phone: ['phone', { code: { id: '+7' }, value: '9161234567' }] }),
    title: ' ',
    subtitle: '+7  9161234567',
  },
  {
    case: 'a record of any other application',
    model: record('deal', { name: ['string', { value: 'Продажа' }] }),
    title: 'Продажа',
    subtitle: '',
  },
])('a list shows $case', ({ model, title, subtitle }) => {
  // Set before the cell is built, since the expected times of orders and extracts are in this
  // zone.
  mainUserInfoStore.setAuthUserData({ id: 1, timezone: 'Asia/Vladivostok' });
  const { visibleTitle, visibleSubtitle, showStatus, statusTag } = cell(model);
  expect([visibleTitle, visibleSubtitle]).toEqual([title, subtitle]);
  // People have no status to show, so for them the tag's hasStatuses must come out undefined; all
  // the other records in the table expect both values to be true.
  const isPerson = ['user', 'contact'].includes(model.alias);
  expect([showStatus, statusTag?.hasStatuses]).toEqual(isPerson ? [false, undefined] : [true, true]);
});

test('the object of a bid is one of its fields, and its marker has a colour', () => {
  const object_realty = { id: 3, title: 'ул. Лесная, 12', short_info_param_text: 'Дом, 142 м²' };
  // The object goes in beside the fields, as a property of the bid itself, and must still be found
  // by getField under an id of its own.
  const model = cell(record('bid', { marker_id: ['integer', { value: 7 }] }, { object_realty }));
  expect(model.getField('object-realty-custom')?.getMainValue<'relation'>()?.value.title).toBe(
    'ул. Лесная, 12',
  );
  // The record came with one field, marker_id, and the count must stay at one although getField
  // finds the object too.
  expect(model.fields).toHaveLength(1);
  expect(model.visibleMarker.currentMarker?.title).toBe('Красный');
});

test('a task shows its state and can be taken up again', () => {
  // Only the completed state is known by its code here; the active one has to be found without
  // this map.
  taskServiceInit.statesByCode = new Map([[EEavTaskState.completed, 502]]);
  const task = cell<TaskListModel>(
    record('task', { state: ['category', { id: 502, text: '', code: EEavTaskState.completed }] }),
  );
  // A function, so that the three values are read anew after each toggle.
  const shown = () => [task.isCompleted, task.status.title, task.statusTag?.currentStatus.color_id];
  // Taken off the task on purpose: the method must work when it is called without its object, as a
  // press handler is.
  const { toggleCompleted } = task;
  expect(shown()).toEqual([true, 'Завершена', 3]);
  toggleCompleted();
  // Toggling picks the other option of the template, so the title changes along with the flag and
  // the colour.
  expect(shown()).toEqual([false, 'В работе', 5]);
  toggleCompleted();
  expect(shown()).toEqual([true, 'Завершена', 3]);

  // Neither the id 1 nor the code 'нет' is among the options, and the tag must then say so in
  // words instead of throwing.
  const lost = cell<TaskListModel>(record('task', { state: ['category', { id: 1, text: '', code: 'нет' }] }));
  expect(lost.statusTag?.text).toBe('Ошибка получения статуса');
});
