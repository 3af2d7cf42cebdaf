import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { ACCOUNTS } from '../samples/accounts';
import { calledAbout } from '../samples/callers';
import {
  anObjectCase,
  CASES,
  type Case,
  type CaseWithObject,
  COMMUNICATIONS,
  hasCalls,
  lifeIn,
  OBJECT,
  OBJECT_CASES,
  publishedOn,
} from '../samples/cases';
import { TALKS } from '../samples/clientChats';
import { NEED } from '../samples/contacts';
import { callsOf } from '../samples/documents';
import { Life } from '../samples/life';
import { AGENT, aColleague, aName, aPhone, cityOf, fullName } from '../samples/people';
import type { Dice } from '../samples/random';
import { CATEGORIES } from '../samples/realty';

const TYPES = [
  { id: 1, text: 'Входящий звонок' },
  { id: 2, text: 'Исходящий звонок' },
  { id: 6, text: 'Онлайн-консультация' },
];
const RESULTS = [
  { id: 1269, text: 'Документ не создан' },
  { id: 1270, text: 'Создан новый документ' },
  { id: 1271, text: 'Связан с существующим' },
];

/** The same options as `need` in bids, but with other ids. */
const NEEDS = { [NEED.buy]: 1, [NEED.sell]: 2, [NEED.rent]: 3, [NEED.let]: 4 };

/** A client of a bid on the phone. */
const aCall = (dice: Dice, one: Case) => {
  const at = lifeIn(dice, one).next();
  return {
    status_id: 2102,
    created_at: at,
    event_at: at,
    author_id: one.agent,
    type: dice.number(1, 2),
    phone: one.client!.phone,
    fio: fullName(one.client!),
    agent: one.agent,
    goal: one.object?.id ?? calledAbout(one),
    category_realty: one.category.id,
    need: NEEDS[one.need],
    connected: true,
    call_duration: callsOf(one.bid)[0],
    result: dice.number(1, 2),
    result_action: 1271,
    result_card: one.bid,
    result_client: one.client!.id,
  };
};

const isAdvertisedFlat = ({ object, category, need }: CaseWithObject) =>
  object.status === OBJECT.active && category.code === 'flat' && need === NEED.sell;

const aFlat = (dice: Dice, isAgents: boolean) =>
  anObjectCase(dice, (one) => isAdvertisedFlat(one) && (one.agent === AGENT) === isAgents);

const isHeads = (agent: number) => agent !== AGENT && ACCOUNTS.some(({ id }) => id === agent);

/**
 * Flats with two chats each: those of the heads who can sign in, and those of the second city, whose company
 * sees only its own records.
 */
const OTHER_FLATS = OBJECT_CASES.filter(
  (one) => isAdvertisedFlat(one) && (isHeads(one.agent) || cityOf(one.agent) === 1),
).flatMap((one) => [one, one]);

/** In days. Older chats have all been answered. */
const LONGEST_WAIT = 8;

/** A chat with a new client about an advertised flat. The texts repeat in order. */
const aChat = (dice: Dice, one: CaseWithObject, turn: number) => {
  const { asks, answer } = TALKS[turn % TALKS.length]!;
  const life = new Life(dice, Math.max(publishedOn(one), -dice.number(1, 40)));
  const at = life.next();
  const isClosed = dice.chance(0.3);
  const unanswered = isClosed ? 0 : Math.min(dice.pick([0, 1, 3]), asks.length);
  const stranger = { phone: aPhone(dice), fio: fullName(aName(dice)), like_mortgage: dice.chance(0.5) };
  const last = life.next();
  const unread = last < -LONGEST_WAIT ? 0 : unanswered;
  return {
    status_id: isClosed ? 2102 : unread ? 2100 : 2101,
    created_at: at,
    event_at: at,
    author_id: one.agent,
    type: 6,
    ...stranger,
    agent: one.agent,
    goal: one.object.id,
    category_realty: one.category.id,
    need: NEEDS[NEED.buy],
    last_dialog_message: unread ? asks.at(-1) : answer,
    last_dialog_message_at: last,
    unread_message_count: unread,
    dialog_closed: isClosed,
    ...(isClosed && (one.bid % 2 ? { result_action: 1271, result_card: one.bid } : { result_action: 1269 })),
  };
};

export default application({
  statuses: [
    status(2100, 'communications_new', 'Новая', 5),
    status(2101, 'communications_work', 'В работе', 7),
    status(2102, 'communications_done', 'Обработана', 3, { closed: true }),
  ],
  fields: [
    f.choice('type', 'Вид', TYPES, { refs: ['communication_type'] }),
    f.phone('phone', 'Телефон'),
    f.string('fio', 'ФИО'),
    f.email('email', 'Почта'),
    f.yesNo('is_agent', 'Звонит агент'),
    f.yesNo('coldCall', 'Холодный звонок'),
    f.relation('operator', 'Оператор', 'users'),
    f.category('result', 'Результат', ['Заинтересован', 'Перезвонить', 'Отказ']),
    f.relation('ad_channel', 'Рекламный канал', 'ad-channel'),
    f.date('date_next_contact', 'Следующий контакт'),
    f.text('result_last_contact', 'Результат последнего контакта'),
    f.relation('goal', 'Объект обращения', ['object-realty', 'new-buildings']),
    f.relation('agent', 'Агент', 'users'),
    f.text('note', 'Примечание'),
    f.yesNo('connected', 'Соединён'),
    f.choice('category_realty', 'Категория', CATEGORIES),
    f.category('need', 'Потребность', ['Купить', 'Продать', 'Снять', 'Сдать']),
    f.yesNo('like_newbuilder', 'Интересуют новостройки'),
    f.yesNo('like_mortgage', 'Интересует ипотека'),
    f.relation('jk', 'Жилой комплекс', 'residential-complex'),
    f.date('event_at', 'Время обращения'),
    f.date('work_at', 'Взята в работу'),
    f.date('completed_at', 'Обработана'),
    f.integer('work_duration', 'Время обработки, мин'),
    f.relation('result_card', 'Созданная карточка', ['bid', 'object-realty']),
    f.relation('result_client', 'Клиент', 'contact'),
    f.relation('result_user', 'Сотрудник', 'users'),
    f.relation('company', 'Компания', 'company'),
    f.category('result_action', 'Итог', RESULTS),
    f.relation('source', 'Источник', 'source'),
    f.integer('call_duration', 'Длительность звонка, с'),
    f.string('last_dialog_message', 'Последнее сообщение', { system: true }),
    f.date('last_dialog_message_at', 'Время последнего сообщения', { system: true }),
    f.integer('unread_message_count', 'Непрочитанных', { system: true }),
    f.yesNo('dialog_closed', 'Диалог закрыт', { system: true }),
  ],
  owners: ['agent', 'operator'],
  title: (text, row) => text('fio') || `Коммуникация № ${row.id}`,
  badge: [['adv_channel', 'ad_channel'], 'phone'],
  *samples(dice) {
    const received = (told: { agent: number }) => ({
      ...told,
      operator: aColleague(dice, told.agent, 'Agent'),
      ad_channel: dice.number(1, 4),
    });
    let chats = 0;
    for (const one of CASES.slice(0, COMMUNICATIONS))
      yield received(hasCalls(one) ? aCall(dice, one) : aChat(dice, aFlat(dice, one.bid % 4 > 0), chats++));
    for (const one of OTHER_FLATS) yield received(aChat(dice, one, chats++));
  },
});
