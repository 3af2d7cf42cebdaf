import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { anObjectCase, lifeIn } from '../samples/cases';
import { NEED } from '../samples/contacts';
import { aColleague, cityOf } from '../samples/people';
import { CATEGORIES } from '../samples/realty';

const PAYMENT = ['Не оплачено', 'Оплачено'];

export default application({
  statuses: [
    status(1700, 'appraisal_new', 'Новая', 5),
    status(1701, 'appraisal_work', 'У оценщика', 7),
    status(1702, 'appraisal_done', 'Отчёт готов', 3, { closed: true }),
    status(1703, 'appraisal_reject', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.relation('client', 'Клиент', 'contact', { required: true }),
    f.relation('customer', 'Заказчик', 'users'),
    f.category('paymaster', 'Плательщик', ['Клиент', 'Агент', 'Компания']),
    f.relation('valuation_broker', 'Брокер', 'users'),
    f.address('address_object', 'Адрес объекта'),
    f.choice('category_realty', 'Категория', CATEGORIES),
    f.relation('for_bank', 'Для банка', 'bank'),
    f.date('desired_due_date', 'Желаемый срок'),
    f.money('desired_price', 'Желаемая стоимость'),
    f.money('price_dkp', 'Цена по договору'),
    f.money('initial_fee', 'Первоначальный взнос'),
    f.yesNo('required_print_version', 'Нужна печатная версия'),
    f.string('where_deliver', 'Куда доставить'),
    f.text('note', 'Примечание'),
    f.relation('appraiser', 'Оценщик', 'contact'),
    f.date('date_send_appraiser', 'Отправлено оценщику'),
    f.date('date_complete_report', 'Отчёт готов'),
    f.date('date_receive_customer', 'Получено заказчиком'),
    f.money('price_appraisal', 'Стоимость оценки'),
    f.category('status_pay_appraisal', 'Оплата оценки', PAYMENT),
    f.money('price_ser_appraiser', 'Услуги оценщика'),
    f.category('status_pay_appraiser', 'Оплата оценщику', PAYMENT),
    f.money('pay_agent', 'Вознаграждение агента'),
    f.category('status_pay_agent', 'Выплата агенту', PAYMENT),
    f.money('income_company', 'Доход компании'),
    f.category('reason_reject', 'Причина срыва', ['Отказ клиента', 'Отказ банка']),
    f.relation('lead_on_customer', 'Заявка', 'bid'),
  ],
  owners: ['customer', 'valuation_broker'],
  title: (_, row) => `Оценка № ${row.id}`,
  *samples(dice) {
    for (let index = 0; index < 29; index++) {
      const step = index % 4;
      // The last four belong to the second city, whose company sees only its own records.
      const one = anObjectCase(
        dice,
        ({ need, agent }) => need === NEED.sell && (index < 25 || cityOf(agent) === 1),
      );
      const life = lifeIn(dice, one, step ? 60 : 5);
      const created_at = life.next();
      yield {
        status_id: 1700 + step,
        created_at,
        author_id: one.agent,
        client: one.client.id,
        customer: one.agent,
        lead_on_customer: one.bid,
        valuation_broker: aColleague(dice, one.agent, 'Broker'),
        paymaster: dice.number(1, 3),
        address_object: one.object.address,
        category_realty: one.category.id,
        desired_price: one.object.price,
        for_bank: dice.number(1, 8),
        desired_due_date: Math.ceil(created_at) + dice.number(5, 14),
        date_send_appraiser: life.nextIf(step > 0),
        date_complete_report: life.nextIf(step === 2),
        price_appraisal: dice.number(4, 9) * 1000,
        status_pay_appraisal: step === 1 || step === 2 ? 2 : 1,
        reason_reject: step === 3 ? dice.number(1, 2) : undefined,
      };
    }
  },
});
