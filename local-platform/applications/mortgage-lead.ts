import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { aCase, DEAL, DEALS, lifeIn } from '../samples/cases';
import { NEED } from '../samples/contacts';
import { Life } from '../samples/life';
import { AGENT, aColleague, cityOf } from '../samples/people';
import { anOffer, CATEGORIES } from '../samples/realty';

const CREDITS = [
  { id: 1, text: 'Ипотека', code: 'e109056b-9c63-4328-8ab6-836d5dc54a54' },
  { id: 2, text: 'Рефинансирование', code: 'refinancing' },
];

export default application({
  statuses: [
    status(1800, 'mortgage_new', 'Новая', 5),
    status(1801, 'mortgage_documents', 'Сбор документов', 7),
    status(1802, 'mortgage_bank', 'В банке', 1),
    status(1803, 'mortgage_done', 'Кредит выдан', 3, { closed: true }),
    status(1804, 'mortgage_reject', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.relation('client', 'Клиент', 'contact', { required: true }),
    f.relation('broker', 'Брокер', 'users'),
    f.relation('agent_by_customer', 'Агент клиента', 'users'),
    f.relation('lead_on_customer', 'Заявка клиента', 'bid'),
    f.category('credit_type', 'Вид кредита', CREDITS),
    f.choice('category_realty', 'Категория недвижимости', CATEGORIES, { refs: ['category_object'] }),
    f.category('facility_readiness', 'Готовность объекта', ['Готовый', 'Строящийся']),
    f.money('price_object', 'Стоимость объекта'),
    f.money('size_credit', 'Сумма кредита'),
    f.integer('credit_term', 'Срок, лет'),
    f.decimal('interest_rate', 'Ставка, %'),
    f.date('date_output_credit', 'Дата выдачи'),
    f.relation('credit_output_bank', 'Банк', 'bank'),
    f.date('date_next_contact', 'Следующий контакт'),
    f.text('result_contacts', 'Результат контакта'),
    f.text('result_last_contact', 'Результат последнего контакта'),
    f.text('note', 'Примечание'),
    f.date('date_start_collect_doc', 'Начало сбора документов'),
    f.category('who_has_doc_original', 'Оригиналы документов', ['У клиента', 'У брокера']),
    f.yesNo('full_doc', 'Документы собраны'),
    f.category('type_service', 'Вид услуги', ['Консультация', 'Полное сопровождение']),
    f.string('document', 'Документ'),
    f.date('date_render_paid', 'Дата оказания услуги'),
    f.money('revenue_paid_service', 'Выручка за услугу'),
    f.category('lending_program', 'Программа', ['Семейная', 'Базовая', 'Военная']),
    f.relation('sub_agent24', 'Субагент', 'users'),
    f.date('date_without_zemlar', 'Кредит без участия агентства'),
    f.relation('handed_agent', 'Передал', 'users'),
    f.category('reason_reject', 'Причина срыва', ['Отказ банка', 'Отказ клиента']),
    f.integer('cnt_send_lead_to_bank', 'Отправок в банки', { system: true }),
    f.date('date_first_send_to_bank', 'Первая отправка в банк', { system: true }),
    f.integer('cnt_approvals_bnk', 'Одобрений', { system: true }),
    f.date('date_first_approval_bnk', 'Первое одобрение', { system: true }),
    f.date('date_send_object', 'Объект отправлен'),
    f.date('date_approval_object', 'Объект одобрен'),
    f.date('date_deal', 'Дата сделки'),
    f.yesNo('is_credit_with_zemlar', 'Кредит с агентством'),
    f.relation('deal', 'Сделка', 'deal'),
    f.category('source_deal', 'Источник сделки', ['Агентство', 'Внешний']),
    f.date('date_act', 'Дата акта'),
    f.relation('source', 'Источник', 'source'),
    f.relation('ad_channel', 'Рекламный канал', 'ad-channel'),
    f.date('date_handed_agent', 'Передана агенту'),
    f.date('date_reject', 'Дата срыва'),
    f.yesNo('insurance_zemlar', 'Страховка через агентство'),
    f.yesNo('is_agent', 'Заявка от агента'),
  ],
  owners: ['agent_by_customer', 'broker'],
  title: (_, row) => `Ипотека № ${row.id}`,
  /** The calculator names an agent only for a bid. Without one the lead would be closed to its author. */
  changed({ values }, _changed, { user }, before) {
    if (!before && !values.agent_by_customer?.length)
      values.agent_by_customer = [{ alias: 'users', id: user.id }];
  },
  *samples(dice) {
    for (let index = 0; index < 35; index++) {
      const step = index % 5;
      const isGiven = step === 3;
      // A credit is given on the day of a deal. Other leads are of buyers who are still looking for a flat.
      const deal = isGiven
        ? dice.find(DEALS, ({ owner, status }) => owner?.need === NEED.sell && status === DEAL.done)
        : undefined;
      const one =
        deal?.seeker ??
        aCase(
          dice,
          ({ need, category, deal, agent }) =>
            need === NEED.buy && category.id === 1 && !deal && (index > 2 || agent === AGENT),
        );
      const { price } = deal?.owner?.object ?? anOffer(dice, cityOf(one.agent), one.category, true);
      const life = deal ? new Life(dice, one.came, deal.day) : lifeIn(dice, one, step ? 60 : 5);
      yield {
        status_id: 1800 + step,
        created_at: life.next(),
        author_id: one.agent,
        is_agent: true,
        client: one.client!.id,
        agent_by_customer: one.agent,
        lead_on_customer: one.bid,
        broker: aColleague(dice, one.agent, 'Broker'),
        credit_type: 1,
        category_realty: one.category.id,
        price_object: price,
        size_credit: Math.round(price * 0.7),
        credit_term: dice.number(5, 30),
        interest_rate: dice.number(60, 180) / 10,
        type_service: dice.number(1, 2),
        note: '<p>Первый взнос есть. Работает <b>официально</b>, стаж три года.</p>',
        date_start_collect_doc: life.nextIf(step > 0),
        date_first_send_to_bank: life.nextIf(step > 1),
        credit_output_bank: step > 1 ? dice.number(1, 8) : undefined,
        date_next_contact: step < 3 ? dice.number(1, 14) : undefined,
        ...(deal && { deal: deal.id, date_deal: deal.day, date_output_credit: deal.day }),
        ...(step === 4 && { reason_reject: dice.number(1, 2), date_reject: life.next() }),
      };
    }
  },
});
