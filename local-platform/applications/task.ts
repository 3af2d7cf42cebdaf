import { application } from '../engine/application';
import type { Reference } from '../engine/fieldTypes/relation';
import * as f from '../engine/template';

export const TASK_STATES = [
  { id: 501, text: 'В работе', code: '88911aa7b866328f603872cbaa0ada557c586997' },
  { id: 502, text: 'Выполнена', code: 'cfe5c2694262e43f67702477df9cc2b27be76b79' },
];
const TEMPLATES = [
  { id: 2201, alias: 'default', title: 'Задача' },
  { id: 2202, alias: 'meeting', title: 'Встреча', fields: ['start_date', 'address_text'] },
  { id: 2203, alias: 'presentation', title: 'Показ', fields: ['start_date', 'address_text', 'bid'] },
];
/** Titles and descriptions by template. */
const WORK: Record<string, Record<string, string>> = {
  default: {
    'Позвонить клиенту': 'Уточнить бюджет и сроки. Перед звонком посмотреть последние комментарии.',
    'Подготовить договор': 'Паспортные данные в карточке клиента, комиссия как договорились.',
    'Отправить подборку объектов': 'Пять вариантов рядом с метро, без первого этажа.',
    'Заказать выписку ЕГРН': 'Нужна свежая: старой больше месяца.',
    'Согласовать с собственником изменение цены и дату следующего показа, подготовить отчёт о рекламе за месяц':
      'Звонков за месяц стало вдвое меньше, соседние объекты стоят дешевле.',
    'Сделать фотографии объекта': 'Снимать днём, попросить собственника убрать лишнее с кухни.',
  },
  meeting: { 'Встреча в офисе': 'Забронировать переговорную, подготовить договор и каталог.' },
  presentation: {
    'Показ квартиры': 'Ключи у консьержа, приехать на десять минут раньше.',
    'Повторный показ': 'Клиент приедет с семьёй и замерщиком.',
  },
};

const WHERE: Record<string, string> = {
  meeting: 'Мясницкая улица, 12, офис',
  presentation: 'Новослободская улица, 14, подъезд 2',
};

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
    f.relation('model_related', 'Связанная карточка', [
      'bid',
      'contact',
      'deal',
      'object-realty',
      'order-lawyer',
    ]),
    f.relation('bid', 'Заявка', 'bid'),
    f.string('related_application', 'Раздел', { system: true }),
    f.string('address_text', 'Место'),
    f.text('result_comment', 'Комментарий к результату'),
    f.yesNo('is_finished_in_time', 'Завершена в срок', { system: true }),
  ],
  owners: ['responsible', 'team', 'author_id'],
  title: (text) => text('name'),
  changed(row, changed, { world }) {
    const at = world.now().getTime();
    row.values.state ??= [TASK_STATES[0]!.id];
    if (!changed.has('state')) return;
    const done = row.values.state[0] === TASK_STATES[1]!.id;
    const planned = row.values.finish_date_planned?.[0] as number | undefined;
    row.values.finish_date = done ? [at] : [];
    row.values.is_finished_in_time = done ? [planned === undefined || at <= planned] : [];
  },
  *samples(dice, world) {
    for (let index = 0; index < 300; index++) {
      const done = dice.chance(0.3);
      const due = done ? -dice.number(1, 60) : dice.pick([-9, -2, -1, 0, 0, 1, 1, 2, 5, 12]);
      const related: Reference | undefined = dice.chance(0.8)
        ? { alias: dice.pick(['bid', 'bid', 'bid', 'contact', 'deal']), id: dice.number(1, 120) }
        : undefined;
      const template = dice.pick(['default', 'default', 'meeting', 'presentation']);
      const author_id = dice.pick([1, 1, 2, 3]);
      const name = dice.pick(Object.keys(WORK[template]!));
      yield {
        template,
        created_at: Math.min(due, 0) - dice.number(1, 20),
        author_id,
        name,
        description: dice.chance(0.5) ? WORK[template]![name] : undefined,
        ...(template !== 'default' && { start_date: due, address_text: WHERE[template] }),
        state: done ? 502 : 501,
        responsible: dice.chance(0.4) ? 1 : dice.number(1, 40),
        team: dice.chance(0.3) ? [dice.number(1, 40)] : undefined,
        finish_date_planned: due + dice.number(1, 9) / 24,
        finish_date: done ? due : undefined,
        model_related: related,
        related_application: related && world.application(related.alias)?.entry.title,
      };
    }
  },
});
