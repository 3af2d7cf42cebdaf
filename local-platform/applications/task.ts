import { application } from '../engine/application';
import { HOUR, plannedMoment, sampleMoment } from '../engine/dates';
import type { Reference } from '../engine/fieldTypes/relation';
import { first } from '../engine/row';
import * as f from '../engine/template';
import type { World } from '../engine/world';
import { placeById } from '../geo/places';
import { ACCOUNTS } from '../samples/accounts';
import { APPLICATIONS } from '../samples/applications';
import { aCase, type Case, lifeIn, OBJECT } from '../samples/cases';
import { isOwner, NEED } from '../samples/contacts';
import { Life } from '../samples/life';
import { organizationOf } from '../samples/organization';
import { AGENT, aColleague, cityOf } from '../samples/people';
import type { Dice } from '../samples/random';

export const TASK_STATES = [
  { id: 501, text: 'В работе', code: '88911aa7b866328f603872cbaa0ada557c586997' },
  { id: 502, text: 'Выполнена', code: 'cfe5c2694262e43f67702477df9cc2b27be76b79' },
];
const TEMPLATES = [
  { id: 149, alias: 'default', title: 'Задача' },
  { id: 2202, alias: 'meeting', title: 'Встреча', fields: ['start_date', 'address_text'] },
  { id: 2203, alias: 'presentation', title: 'Показ', fields: ['start_date', 'address_text', 'bid'] },
];
const TYPES = ['Звонок', 'Встреча', 'Показ', 'Документы', 'Реклама'];

interface Work {
  name: string;
  /** What the task's name ends with: the client's name or the object's address. */
  of?: 'client' | 'object';
  description: string;
  type: string;
  template?: string;
  /** The cases for which this kind of task makes sense. */
  fits?(one: Case): boolean;
}

const hasObject = (one: Case) => one.object !== undefined;
const isAdvertised = (one: Case) => one.object?.status === OBJECT.active;

const WORK: readonly Work[] = [
  {
    name: 'Позвонить',
    of: 'client',
    description: 'Уточнить планы и сроки. Перед звонком посмотреть последние комментарии.',
    type: 'Звонок',
  },
  {
    name: 'Подготовить договор',
    of: 'client',
    description: 'Паспортные данные в карточке клиента, комиссия как договорились.',
    type: 'Документы',
  },
  {
    name: 'Встреча в офисе',
    of: 'client',
    description: 'Забронировать переговорную, подготовить договор и каталог.',
    type: 'Встреча',
    template: 'meeting',
  },
  {
    name: 'Отправить договор юристу',
    of: 'client',
    description: 'Скан лежит в файлах карточки.',
    type: 'Документы',
  },
  {
    name: 'Согласовать аванс',
    of: 'client',
    description: 'Сумма и срок как в последнем разговоре.',
    type: 'Звонок',
  },
  {
    name: 'Узнать об одобрении ипотеки',
    of: 'client',
    description: 'Банк обещал ответить в течение трёх дней.',
    type: 'Звонок',
    fits: ({ need }) => need === NEED.buy,
  },
  {
    name: 'Забрать ключи',
    of: 'object',
    description: 'Собственник предупреждён, вернуть до конца недели.',
    type: 'Встреча',
    fits: hasObject,
  },
  {
    name: 'Отправить подборку',
    of: 'client',
    description: 'Пять вариантов в районе клиента.',
    type: 'Реклама',
    fits: ({ need, deal }) => !isOwner(need) && !deal,
  },
  {
    name: 'Заказать выписку ЕГРН',
    of: 'object',
    description: 'Нужна свежая, не старше месяца.',
    type: 'Документы',
    fits: hasObject,
  },
  {
    name: 'Согласовать с собственником изменение цены и дату следующего показа, подготовить отчёт о рекламе за месяц',
    description: 'Звонков за месяц стало вдвое меньше, соседние объекты стоят дешевле.',
    type: 'Звонок',
    fits: isAdvertised,
  },
  {
    name: 'Сделать фотографии',
    of: 'object',
    description: 'Снимать днём, попросить собственника убрать лишнее.',
    type: 'Реклама',
    fits: (one) => hasObject(one) && !one.deal,
  },
  {
    name: 'Показ',
    of: 'object',
    description: 'Взять ключи, приехать на десять минут раньше.',
    type: 'Показ',
    template: 'presentation',
    fits: isAdvertised,
  },
  {
    name: 'Повторный показ',
    of: 'object',
    description: 'Клиент приедет с семьёй и замерщиком.',
    type: 'Показ',
    template: 'presentation',
    fits: (one) => isAdvertised(one) && one.shown !== undefined,
  },
];

/** The application of the record to which each sample task belongs, in order. */
const RELATED = ['bid', 'bid', 'contact', 'bid', 'deal', 'bid', 'bid', undefined] as const;
/** The days until the first tasks are due. They belong to the sample agent. */
const AGENTS_DAYS = [0, 1, -1, 0, 2, 5, 0, 1, 3, 8, 6, 13];
/** The number of the sample agent's completed tasks, which come next. */
const AGENTS_DONE = 4;
/** The possible days until the open tasks of other people are due. */
const DAYS = [-2, 0, 0, 1, 1, 2, 3, 4, 6, 9, 12, 16];
/** The first three tasks of bids belong to this bid. */
const BUSY_BID = 14;

/** Tasks that agents give to people in other roles, by their role. */
const REQUESTS: Record<string, { task_type: string; names: string[] }> = {
  Head_company: {
    task_type: 'Документы',
    names: [
      'Согласовать скидку на комиссию',
      'Утвердить рекламный бюджет',
      'Подписать договор с застройщиком',
    ],
  },
  Lawyer: {
    task_type: 'Документы',
    names: ['Проверить выписку ЕГРН', 'Согласовать договор аванса', 'Проверить доверенность'],
  },
  Marketing: {
    task_type: 'Реклама',
    names: ['Отрисовать планировку', 'Обработать фотографии', 'Подготовить баннер'],
  },
};

function* requests(dice: Dice, world: World) {
  for (const { id, role } of ACCOUNTS) {
    const { names = [], task_type } = REQUESTS[role] ?? {};
    for (const [days, name] of names.entries()) {
      const one = aCase(
        dice,
        (one) => isAdvertised(one) && one.agent !== AGENT && cityOf(one.agent) === cityOf(id),
      );
      yield {
        created_at: lifeIn(dice, one, 5).next(),
        author_id: one.agent,
        name,
        task_type,
        state: 501,
        responsible: id,
        finish_date_planned: new Date(plannedMoment(days, dice.next(), world.started)),
      };
    }
  }
}

export default application({
  templates: TEMPLATES,
  fields: [
    f.string('name', 'Название', { required: true }),
    f.text('description', 'Описание'),
    f.category('state', 'Состояние', TASK_STATES),
    f.choice(
      'template_id',
      'Тип задачи',
      TEMPLATES.map(({ id, alias, title }) => ({ id, text: title, code: alias })),
      {
        system: true,
      },
    ),
    f.relation('responsible', 'Ответственный', 'users', { required: true }),
    f.relation('team', 'Участники', 'users', { multiple: true }),
    f.date('date_start', 'Дата начала'),
    f.date('start_date', 'Начало'),
    f.date('finish_date_planned', 'Срок'),
    f.date('finish_date', 'Дата завершения'),
    f.relation(
      'model_related',
      'Связанная карточка',
      ['bid', 'contact', 'deal', 'object-realty', 'order-lawyer'],
      { alsoTakes: APPLICATIONS.map(({ alias }) => alias) },
    ),
    f.relation('bid', 'Заявка', 'bid'),
    f.string('related_application', 'Раздел', { system: true }),
    f.string('address_text', 'Место'),
    f.text('result_comment', 'Комментарий к результату'),
    f.yesNo('is_finished_in_time', 'Завершена в срок', { system: true }),
    f.category('task_type', 'Вид задачи', TYPES),
  ],
  owners: ['responsible', 'team', 'author_id'],
  title: (text) => text('name'),
  changed(row, changed, { world }) {
    const at = world.now().getTime();
    row.values.state ??= [TASK_STATES[0]!.id];
    // In a new task the start has another name than in tasks that are read and edited.
    if (changed.has('start_date')) row.values.date_start = row.values.start_date ?? [];
    if (changed.has('model_related')) {
      const related = first<Reference>(row, 'model_related');
      const section = related && world.application(related.alias)?.entry.title;
      row.values.related_application = section ? [{ value: section }] : [];
    }
    if (!changed.has('state')) return;
    const done = row.values.state[0] === TASK_STATES[1]!.id;
    const planned = row.values.finish_date_planned?.[0] as number | undefined;
    row.values.finish_date = done ? [at] : [];
    row.values.is_finished_in_time = done ? [planned === undefined || at <= planned] : [];
  },
  *samples(dice, world) {
    for (let index = 0; index < 300; index++) {
      const alias = RELATED[index % RELATED.length];
      const ownDay = AGENTS_DAYS[index];
      const isOwn = index < AGENTS_DAYS.length + AGENTS_DONE;
      const isBusy = index < 4 && alias === 'bid';
      const one = aCase(
        dice,
        ({ bid, agent, deal }) =>
          (bid === BUSY_BID) === isBusy && (agent === AGENT) === isOwn && (alias !== 'deal' || Boolean(deal)),
      );
      const { name, of, description, type, template } = dice.find(
        WORK,
        ({ fits }) => !fits || (alias === 'bid' && fits(one)),
      );
      const address = one.object && placeById(one.object.address)?.title;
      const client = `${one.client.lastname} ${one.client.firstname}`;
      const isDone = isOwn ? ownDay === undefined : dice.chance(0.3);
      const life = one.agreed ? new Life(dice, one.agreed) : lifeIn(dice, one, isDone ? 60 : 20);
      const created_at = life.next();
      const finished = life.nextIf(isDone);
      const day = ownDay ?? (finished ? Math.round(finished) : dice.pick(DAYS));
      // A task is due on the day after its creation at the earliest, or today if it was created today.
      const firstDay = Math.min(0, Math.ceil(created_at) + 1);
      const due = plannedMoment(Math.max(day, firstDay), dice.next(), world.started);
      const start = new Date(due - HOUR);
      // A quarter of the tasks were given by a colleague, a few of them by the sample agent.
      const isHers = index % 60 === 20 && cityOf(one.agent) === cityOf(AGENT);
      const author_id = isHers ? AGENT : dice.chance(0.25) ? aColleague(dice, one.agent, 'Agent') : one.agent;
      const place = template === 'meeting' ? organizationOf(world.person(one.agent)!).office?.title : address;
      yield {
        template,
        created_at,
        author_id,
        name: of ? `${name}: ${of === 'client' ? client : address}` : name,
        task_type: type,
        description: dice.chance(0.5) ? description : undefined,
        ...(template && { start_date: start, date_start: start, address_text: place }),
        state: isDone ? 502 : 501,
        responsible: one.agent,
        team: dice.chance(0.3) ? [aColleague(dice, one.agent, 'Agent')] : undefined,
        finish_date_planned: new Date(due),
        finish_date: finished,
        is_finished_in_time: finished && sampleMoment(finished, world.started) <= due,
        model_related: alias && {
          alias,
          id: { bid: one.bid, contact: one.client.id, deal: one.deal }[alias],
        },
        related_application: alias && world.application(alias)?.entry.title,
      };
    }
    yield* requests(dice, world);
  },
});
