import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { aName, fullName } from '../samples/people';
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

export default application({
  statuses: [
    status(2100, 'communications_new', 'Новая', 5),
    status(2101, 'communications_work', 'В работе', 6),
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
    for (let index = 0; index < 60; index++) {
      const isChat = index % 3 === 0;
      const at = -dice.next() * 40;
      yield {
        status_id: 2100 + (index % 3),
        created_at: at - 1,
        type: isChat ? 6 : dice.number(1, 2),
        phone: `9${dice.number(100_000_000, 999_999_999)}`,
        fio: fullName(aName(dice)),
        operator: dice.number(7, 30),
        result: dice.number(1, 3),
        ad_channel: dice.number(1, 7),
        goal: { alias: 'object-realty', id: dice.number(1, 300) },
        agent: dice.chance(0.6) ? 1 : dice.number(1, 40),
        connected: dice.chance(0.7),
        category_realty: 1,
        need: dice.number(1, 4),
        event_at: at,
        call_duration: isChat ? undefined : dice.number(10, 600),
        ...(isChat && {
          last_dialog_message: dice.pick([
            'Здравствуйте! Квартира ещё продаётся?',
            'Спасибо, жду звонка.',
            'Можно посмотреть сегодня вечером?',
          ]),
          last_dialog_message_at: at,
          unread_message_count: dice.pick([0, 0, 1, 3]),
          dialog_closed: dice.chance(0.3),
        }),
      };
    }
  },
});
