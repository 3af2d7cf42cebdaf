import { application } from '../engine/application';
import { platformDate, sampleMoment } from '../engine/dates';
import type { Reference } from '../engine/fieldTypes/relation';
import { first, type Row } from '../engine/row';
import { summaryOf, textOf, titleOf } from '../engine/show';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import type { World } from '../engine/world';
import { calledAbout } from '../samples/callers';
import { CASES, DEALS, hasCalls, isOpen, OBJECT, STAGE } from '../samples/cases';
import { isOwner, isSale, NEED } from '../samples/contacts';
import { aColleague, cityOf, fullName } from '../samples/people';
import { CATEGORIES, feeOf } from '../samples/realty';
import { resultsFor } from '../samples/talk';
import { OWNER_NOTES, SEEKER_NOTES } from '../samples/texts';

const NEEDS = [
  { id: 1, text: 'Продать', code: 'sale' },
  { id: 2, text: 'Сдать', code: 'rent' },
  { id: 3, text: 'Купить', code: 'buy' },
  { id: 4, text: 'Снять', code: 'take' },
];
/** What a client wants to sell or buy, by its category. */
const WHAT: Record<number, string> = {
  1: 'квартиру',
  2: 'комнату',
  3: 'дом',
  5: 'участок',
  8: 'помещение',
  9: 'гараж',
};
const HEAD_OF_DEPARTMENT = 2;
const isNearHead = (agent: number) => cityOf(agent) === cityOf(HEAD_OF_DEPARTMENT);
/** The number of days until an agent's next call. Some are overdue, and some are due today. */
const NEXT_CALL = [-1, 0, 0, 0, 0, 1, 1, 1, 2, 2, 3, 3, 4, 5, 6, 7, 8, 9, 12, 14];
const REASONS = [
  'Клиент передумал',
  'Работает с другим агентством',
  'Не выходит на связь',
  'Не устроили условия договора',
  'Ошибочная заявка',
];

export const takeBackLoss = (row: Row) =>
  Object.assign(row.values, { reason_reject: [], comment_reject: [], date_reject: [] });

/** The status of a bid follows from its data. The app explains this next to each status. */
export const stageOf = (row: Row) => {
  const has = (name: string) => Boolean(first(row, name));
  if (has('reason_reject')) return STAGE.lost;
  if (has('date_sign_act')) return STAGE.done;
  if (has('deal_created')) return STAGE.agreed;
  if (has('date_last_view')) return STAGE.shown;
  return has('object-realty') || has('date_last_selection') ? STAGE.offered : STAGE.new;
};

interface Result {
  id: number;
  type: 'text';
  authorId: number;
  result: string;
  next: number | null;
  at: number;
}

const resultsOf = (row: Row, world: World) => {
  row.more ??= { results: sampleResults(row, world) };
  return row.more.results as Result[];
};

/** The time of each contact was planned at the one before. */
const sampleResults = (row: Row, { started }: World): Result[] => {
  const one = CASES[row.id - 1];
  if (!one) return [];
  const moments = one.talks.map((days) => sampleMoment(days, started));
  return moments
    .map((at, index) => ({
      id: row.id * 10 + index,
      type: 'text' as const,
      authorId: one.agent,
      result: resultsFor(one.need)[index]!,
      next: moments[index + 1] ?? first<number>(row, 'date_next_contact') ?? null,
      at,
    }))
    .reverse();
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

/** A summary of the bid's object, which is sent besides the bid's fields. */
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

export default application({
  statuses: [
    status(600, 'bid_first_contact', 'Первый контакт', 5),
    status(602, 'bid_selection', 'Подобраны объекты', 5),
    status(603, 'bid_shows', 'Были показы', 7),
    status(604, 'bid_attached', 'Подготовка к сделке', 3),
    status(605, 'bid_deal', 'Сделка завершена', 3, { closed: true }),
    status(606, 'bid_reject', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.choice('need', 'Потребность', NEEDS, { required: true }),
    f.relation('client', 'Клиент', 'contact'),
    f.relation('agent', 'Агент', 'users'),
    f.choice('category_realty', 'Категория недвижимости', CATEGORIES),
    f.category('type_client', 'Тип клиента', ['Собственник', 'Представитель', 'Агент']),
    f.relation('ad_channel', 'Рекламный канал', 'ad-channel', { alsoTakes: ['source'] }),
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
    f.date('date_sign_act', 'Подписание акта'),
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
  // An agent who hands a bid to another city keeps access to it.
  owners: ['agent', 'kicker', 'author_id'],
  // Starts with what differs between bids, since a narrow row may cut off the rest.
  title: (text, row) => {
    const client = text('client').split(' ').slice(0, 2).join(' ') || 'Новый клиент';
    const what = WHAT[first<Reference>(row, 'category_realty')?.id ?? 0] ?? 'недвижимость';
    return text('title') || `${client}: ${text('need').toLowerCase()} ${what}, №\u00a0${row.id}`;
  },
  members: (row, world) => ({
    need_id: first<Reference>(row, 'need')?.id ?? 0,
    object_realty: objectOf(row, world),
    results_contacts: resultsOf(row, world).map(showResult(world)),
    report_owner: row.id % 2 ? `owner-${row.id}` : null,
  }),
  changed(row, changed, { world, user }) {
    const at = world.now().getTime();
    // If the bid is closed successfully after all, its rejection is removed.
    if (changed.has('date_sign_act') && first(row, 'date_sign_act')) takeBackLoss(row);
    row.values.status_id = [stageOf(row)];
    if (changed.has('reason_reject') && row.values.reason_reject?.length) row.values.date_reject = [at];
    const text = first<{ value: string }>(row, 'result_last_contact')?.value;
    if (changed.has('result_last_contact') && text) {
      const next = first<number>(row, 'date_next_contact') ?? null;
      const id = 1_000_000 + (at % 1_000_000);
      resultsOf(row, world).unshift({ id, type: 'text', authorId: user.id, result: text, next, at });
      Object.assign(row.values, { date_last_contact: [at], contact_res_sum: [resultsOf(row, world).length] });
    }
  },
  *samples(dice) {
    for (const one of CASES) {
      const { need, stage, agent, object, talks } = one;
      const isLost = stage === STAGE.lost;
      const kicker = one.client && dice.chance(0.1) ? aColleague(dice, agent, 'Agent') : undefined;
      const called = calledAbout(one);
      yield {
        status_id: stage === STAGE.new && (object ?? called) ? STAGE.offered : stage,
        created_at: one.came,
        // Most agents enter their clients themselves. A recommended client is entered by the recommender, and
        // one who has just called about an advert by the head of department, for agents in the same city.
        author_id: kicker ?? (called && one.came > -3 && isNearHead(agent) ? HEAD_OF_DEPARTMENT : agent),
        marker_id: dice.chance(0.3) ? dice.number(1, 7) : undefined,
        need,
        client: one.client?.id,
        agent,
        category_realty: one.category.id,
        type_client: isOwner(need) ? dice.number(1, 2) : dice.number(2, 3),
        ad_channel: kicker ? 5 : dice.pick([1, 2, 3, 4, 6, 7]),
        note: dice.chance(0.5) ? dice.pick(isOwner(need) ? OWNER_NOTES : SEEKER_NOTES) : undefined,
        'object-realty': object?.id ?? called,
        is_object: Boolean(object),
        is_advertise: object?.status === OBJECT.active,
        kicker: kicker && [kicker],
        cv_kicker_percent: kicker && 20,
        like_newbuilder: need === NEED.buy && one.category.code === 'flat' && dice.chance(0.5),
        like_mortgage: isSale(need) && dice.chance(0.5),
        source_lead: kicker ? 4 : dice.number(1, 3),
        created_via: dice.number(1, 4),
        shaft_plan: object && feeOf(object.price, isSale(need)),
        date_first_meeting: one.met,
        [object ? 'date_created_object' : 'date_last_selection']: one.offered,
        date_last_view: one.shown,
        quantity_views: one.shown ? dice.number(1, 9) : 0,
        deal_created: Boolean(one.deal) && !isLost,
        date_created_deal: isLost ? undefined : one.agreed,
        date_sign_act: isLost ? undefined : one.closed,
        days_in_work: Math.floor((one.closed ?? 0) - one.came),
        sum_communication: Number(hasCalls(one)),
        contact_res_sum: talks.length,
        date_last_contact: talks.at(-1),
        result_last_contact: resultsFor(need)[talks.length - 1],
        ...(isLost && { reason_reject: dice.number(1, one.met ? 4 : 5), date_reject: one.closed }),
        ...(isOpen(one) && {
          date_next_contact: Math.max(
            dice.pick(NEXT_CALL),
            Math.min(0, Math.ceil(talks.at(-1) ?? one.came) + 1),
          ),
          date_deal_plan: one.deal ? DEALS[one.deal - 1]!.day : one.shown && dice.number(14, 90),
        }),
      };
    }
  },
});
