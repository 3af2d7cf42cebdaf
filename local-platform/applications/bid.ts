import { application } from '../engine/application';
import { atWork, platformDate } from '../engine/dates';
import type { Reference } from '../engine/fieldTypes/relation';
import { first, type Row } from '../engine/row';
import { summaryOf, textOf, titleOf } from '../engine/show';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import type { World } from '../engine/world';
import { agentNear, fullName } from '../samples/people';
import { CATEGORIES, objectOfBid } from '../samples/realty';
import { OWNER_NOTES, SEEKER_NOTES } from '../samples/texts';

const NEEDS = [
  { id: 1, text: 'Продать', code: 'sale' },
  { id: 2, text: 'Сдать', code: 'rent' },
  { id: 3, text: 'Купить', code: 'buy' },
  { id: 4, text: 'Снять', code: 'take' },
];
const REASONS = [
  'Клиент передумал',
  'Работает с другим агентством',
  'Не выходит на связь',
  'Не устроили условия договора',
  'Ошибочная заявка',
];
/** What came of a contact with an owner, and with somebody who looks for an object. */
const OFFERS = [
  'Созвонились, договорились о показе в выходные.',
  'Готов уступить 2 % при быстрой сделке.',
  'Просит обновить фотографии: сделали уборку и убрали лишнюю мебель.',
  'Не отвечает, перезвонить вечером.',
];
const SEEKS = [
  'Созвонились, договорились о показе в выходные.',
  'Просит подобрать ещё три варианта рядом с метро.',
  'Подборка отправлена, ждёт решения супруга.',
  'Не отвечает, перезвонить вечером.',
];
const resultsFor = (need: number | undefined) => (need === 1 || need === 2 ? OFFERS : SEEKS);

interface Result {
  id: number;
  type: 'text';
  authorId: number;
  result: string;
  next: number | null;
  at: number;
}

const resultsOf = (row: Row, world: World) => {
  row.more ??= { results: sampleResults(row, world.now().getTime()) };
  return row.more.results as Result[];
};

/** Spread over the time since the bid came. */
const sampleResults = (row: Row, now: number): Result[] => {
  const count = row.id % 4;
  const created = first<number>(row, 'created_at')!;
  const step = (now - created) / (count + 1);
  const texts = resultsFor(first<Reference>(row, 'need')?.id);
  return Array.from({ length: count }, (_, index) => {
    const at = atWork(created + (index + 1) * step, now);
    return {
      id: row.id * 10 + index,
      type: 'text' as const,
      authorId: first<Reference>(row, 'agent')?.id ?? 1,
      result: texts[(row.id + index) % texts.length]!,
      next: at + step,
      at,
    };
  }).reverse();
};

const showResult = (world: World) => (one: Result) => ({
  id: one.id,
  type: one.type,
  author: { id: one.authorId, fio: fullName(world.person(one.authorId)!) },
  result: one.result,
  date_next_contact: one.next === null ? null : platformDate(one.next),
  created_at: platformDate(one.at),
  updated_at: platformDate(one.at),
});

/** The object that a bid is about, as a summary beside its fields. */
const objectOf = (row: Row, world: World) => {
  const reference = first<Reference>(row, 'object-realty');
  const objects = world.application('object-realty')!;
  const object = reference && objects.rows.get(reference.id);
  return object
    ? {
        id: object.id,
        title: titleOf(objects, object, world),
        short_info_param_text: summaryOf(objects, object, world),
        full_address_text: textOf(objects, object, world)('address'),
        price: first<{ value: string }>(object, 'price')?.value ?? null,
      }
    : null;
};

const days = (external_id: string, label: string) => f.date(external_id, label, { system: true });
const sum = (external_id: string, label: string) => f.integer(external_id, label, { system: true });

/** How much of the longest time a bid in this status has taken at most. */
const AGES: Record<number, number> = { 600: 0.02, 602: 0.1, 603: 0.2, 604: 0.3 };

export default application({
  statuses: [
    status(600, 'bid_first_contact', 'Первый контакт', 5),
    status(602, 'bid_selection', 'Подобраны объекты', 7),
    status(603, 'bid_shows', 'Были показы', 6),
    status(604, 'bid_attached', 'Подготовка к сделке', 4),
    status(605, 'bid_deal', 'Сделка завершена', 3, { closed: true }),
    status(606, 'bid_reject', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.choice('need', 'Потребность', NEEDS, { required: true }),
    f.relation('client', 'Клиент', 'contact'),
    f.relation('agent', 'Агент', 'users'),
    f.choice('category_realty', 'Категория недвижимости', CATEGORIES),
    f.category('type_client', 'Тип клиента', ['Собственник', 'Представитель', 'Агент']),
    f.relation('ad_channel', 'Рекламный канал', 'ad-channel'),
    f.text('note', 'Примечание'),
    f.relation('object-realty', 'Объект', 'object-realty'),
    f.date('date_next_contact', 'Следующий контакт'),
    f.text('result_last_contact', 'Результат последнего контакта'),
    f.date('date_deal_plan', 'Плановая дата сделки'),
    f.relation('kicker', 'Рекомендатель', 'users', { multiple: true }),
    f.relation('external_kicker', 'Внешний партнёр', 'contact', { asReference: true }),
    f.decimal('cv_kicker_percent', 'КВ рекомендателя, %'),
    f.yesNo('like_newbuilder', 'Интересуют новостройки'),
    f.yesNo('like_mortgage', 'Интересует ипотека'),
    f.category(
      'additional_services',
      'Дополнительные услуги',
      ['Страхование', 'Оценка', 'Ремонт', 'Переезд'],
      {
        multiple: true,
      },
    ),
    f.date('date_first_meeting', 'Первая встреча'),
    f.date('date_last_view', 'Последний показ'),
    f.category('reason_reject', 'Причина срыва', REASONS),
    f.text('comment_reject', 'Комментарий к срыву'),
    f.date('date_reject', 'Дата срыва'),
    f.relation('interregion_city', 'Город', 'city'),
    f.category('source_lead', 'Источник', ['Звонок', 'Сайт', 'Офис', 'Рекомендация']),
    f.relation('new_builder', 'Новостройка', 'new-buildings'),
    f.relation('type_contract', 'Тип договора', 'contract-type'),
    f.yesNo('is_advertise', 'В рекламе'),
    f.yesNo('is_object', 'Есть объект', { system: true }),
    f.yesNo('object_isset_selection', 'Объект в подборе', { system: true }),
    f.yesNo('deal_created', 'Сделка создана', { system: true }),
    f.yesNo('lead_by_mortgage', 'Заявка на ипотеку'),
    f.yesNo('is_realise_1C', 'Реализовано в 1С', { system: true }),
    f.yesNo('is_claim', 'Есть претензия'),
    f.money('shaft_plan', 'Плановый вал'),
    f.string('title', 'Название'),
    f.relation('created_via', 'Создано через', 'source', { system: true }),
    sum('sum_communication', 'Коммуникаций'),
    sum('sum_creation_selection', 'Подборов'),
    sum('contact_res_sum', 'Результатов'),
    sum('quantity_views', 'Показов'),
    f.integer('days_in_work', 'Дней в работе', { system: true, filter: 'term' }),
    days('date_last_communication', 'Последняя связь'),
    days('date_last_call_by_obj', 'Звонок по объекту'),
    days('date_last_selection', 'Последний подбор'),
    days('date_first_activate', 'Первая активация'),
    days('date_transfer', 'Дата передачи'),
    days('date_sign_act', 'Подписание акта'),
    days('date_created_deal', 'Создание сделки'),
    days('date_reject_deal', 'Срыв сделки'),
    days('date_last_contact', 'Последний контакт'),
    days('date_created_object', 'Создание объекта'),
    days('date_last_hit_selection', 'Попал в подбор'),
    days('date_lead_mortgage', 'Подана на ипотеку'),
    days('date_con_contract', 'Заключение договора'),
    days('date_realised_1c', 'Реализация в 1С'),
    days('date_claim', 'Дата претензии'),
  ],
  owners: ['agent', 'kicker'],
  title: (text, row) =>
    text('title') ||
    `${text('need')}: ${text('category_realty').toLowerCase() || 'недвижимость'}, № ${row.id}`,
  members: (row, world) => ({
    need_id: first<Reference>(row, 'need')?.id ?? 0,
    object_realty: objectOf(row, world),
    results_contacts: resultsOf(row, world).map(showResult(world)),
    report_owner: row.id % 2 ? `owner-${row.id}` : null,
  }),
  changed(row, changed, { world, user }) {
    const at = world.now().getTime();
    if (changed.has('reason_reject') && row.values.reason_reject?.length) {
      Object.assign(row.values, { status_id: [606], date_reject: [at] });
    }
    const text = first<{ value: string }>(row, 'result_last_contact')?.value;
    if (changed.has('result_last_contact') && text) {
      const next = first<number>(row, 'date_next_contact') ?? null;
      const id = 1_000_000 + (at % 1_000_000);
      resultsOf(row, world).unshift({ id, type: 'text', authorId: user.id, result: text, next, at });
      row.values.date_last_contact = [at];
    }
  },
  *samples(dice, world) {
    const objects = world.application('object-realty')!.rows;
    for (let index = 0; index < 1150; index++) {
      // Somebody has called and nobody knows yet who it was.
      const isUnknown = index % 97 === 5;
      const status_id = isUnknown ? 600 : dice.pick([600, 600, 600, 602, 602, 603, 603, 604, 605, 606]);
      const open = status_id < 605;
      // Whoever is new has not been waiting for a year.
      const created = Math.ceil(dice.number(1, 400) * (AGES[status_id] ?? 1));
      const object = objects.get(objectOfBid(index + 1) ?? 0);
      const need =
        (object && first<Reference>(object, 'type_deal')?.id) ??
        (isUnknown ? 3 : dice.pick([1, 2, 3, 3, 3, 4]));
      yield {
        status_id,
        created_at: -created - dice.next(),
        updated_at: -dice.next() * created,
        author_id: dice.number(1, 30),
        marker_id: dice.chance(0.3) ? dice.number(1, 7) : undefined,
        need,
        client: isUnknown ? undefined : dice.number(1, 400),
        agent: isUnknown || dice.chance(0.35) ? 1 : agentNear(dice.number(1, 60)),
        category_realty:
          (object && first<Reference>(object, 'category_realty')?.id) ??
          dice.pick([1, 1, 1, 1, 1, 2, 3, 3, 5, 8, 9]),
        type_client: need < 3 ? dice.number(1, 2) : dice.number(2, 3),
        ad_channel: dice.number(1, 7),
        note: dice.chance(0.5) ? dice.pick(need < 3 ? OWNER_NOTES : SEEKER_NOTES) : undefined,
        'object-realty': object?.id,
        date_next_contact: open ? dice.number(-3, 12) + dice.number(0, 8) / 24 : undefined,
        result_last_contact: dice.chance(0.5) ? dice.pick(resultsFor(need)) : undefined,
        date_deal_plan: dice.chance(0.5) ? dice.number(5, 90) : undefined,
        kicker: dice.chance(0.2) ? [dice.number(7, 60)] : undefined,
        cv_kicker_percent: dice.chance(0.2) ? 20 : undefined,
        like_newbuilder: dice.chance(0.4),
        like_mortgage: dice.chance(0.4),
        date_first_meeting: dice.chance(0.5) ? -dice.number(0, created) : undefined,
        date_last_view: status_id === 603 ? -dice.number(0, Math.min(created, 20)) : undefined,
        reason_reject: status_id === 606 ? dice.number(1, 5) : undefined,
        date_reject: status_id === 606 ? -dice.next() * created : undefined,
        source_lead: dice.number(1, 4),
        created_via: dice.number(1, 4),
        shaft_plan: dice.chance(0.5) ? dice.number(50, 900) * 1000 : undefined,
        days_in_work: created,
        sum_communication: dice.number(0, 25),
        quantity_views: dice.number(0, 9),
        deal_created: status_id === 605,
        is_advertise: dice.chance(0.5),
      };
    }
  },
});
