import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { aCase, lifeIn } from '../samples/cases';
import { NEED } from '../samples/contacts';
import { aColleague, cityOf } from '../samples/people';

export default application({
  statuses: [
    status(1600, 'insurance_new', 'Новая', 5),
    status(1601, 'insurance_work', 'Расчёт', 7),
    status(1602, 'insurance_done', 'Полис оформлен', 3, { closed: true }),
    status(1603, 'insurance_reject', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.relation('client', 'Клиент', 'contact', { required: true }),
    f.relation('broker', 'Брокер', 'users'),
    f.relation('mortgage_lead', 'Заявка на ипотеку', 'mortgage-lead'),
    f.relation('agent', 'Агент', 'users'),
    f.date('date_next_contact', 'Следующий контакт'),
    f.text('result_contacts', 'Результат контакта'),
    f.text('result_last_contact', 'Результат последнего контакта'),
    f.date('date_policy_insurance', 'Дата полиса'),
    f.string('number_contract', 'Номер договора'),
    f.money('insurance_sum', 'Страховая сумма'),
    f.money('insurance_premium', 'Страховая премия'),
    f.decimal('cv_is_percent', 'Вознаграждение, %'),
    f.money('cv_is_rub', 'Вознаграждение'),
    f.relation('for_bank', 'Для банка', 'bank'),
    f.relation('insurance_company', 'Страховая компания', 'insurance-company'),
    f.category('type_insurance', 'Вид страхования', ['Жизнь', 'Имущество', 'Титул'], { multiple: true }),
    f.yesNo('first_insurance', 'Первый год'),
    f.date('date_transfer_document', 'Передача документов'),
    f.date('date_akt', 'Дата акта'),
    f.date('date_prolongation', 'Дата продления'),
    f.category('reason_reject_prolong', 'Отказ от продления', ['Цена', 'Кредит погашен']),
    f.relation('sub_agent_sn24', 'Субагент', 'users'),
    f.category('reason_reject', 'Причина срыва', ['Дорого', 'Оформил сам']),
    f.relation('group_users', 'Участники', 'users', { multiple: true }),
    f.string('act', 'Акт'),
    f.date('date_payment', 'Дата оплаты'),
    f.date('date_done_plan', 'Оформить до'),
  ],
  owners: ['agent', 'broker'],
  title: (text, row) => text('number_contract') || `Страховка № ${row.id}`,
  *samples(dice) {
    for (let index = 0; index < 29; index++) {
      const step = index % 4;
      // The last four belong to the second city, whose company sees only its own records.
      const one = aCase(
        dice,
        ({ need, deal, agent }) =>
          need === NEED.buy && deal !== undefined && (index < 25 || cityOf(agent) === 1),
      );
      const life = lifeIn(dice, one, step ? 40 : 5);
      const created_at = life.next();
      const sum = dice.number(30, 120) * 100_000;
      yield {
        status_id: 1600 + step,
        created_at,
        author_id: one.agent,
        client: one.client.id,
        agent: one.agent,
        broker: aColleague(dice, one.agent, 'Broker'),
        date_done_plan: Math.ceil(created_at) + 14,
        date_next_contact: step < 2 ? dice.number(1, 10) : undefined,
        insurance_sum: sum,
        insurance_premium: (sum * dice.number(2, 5)) / 1000,
        for_bank: dice.number(1, 8),
        insurance_company: dice.number(1, 4),
        type_insurance: [dice.number(1, 3)],
        first_insurance: true,
        ...(step === 2 && { number_contract: `СТ-${1000 + index}`, date_policy_insurance: life.next() }),
        ...(step === 3 && { reason_reject: dice.number(1, 2), updated_at: life.next() }),
      };
    }
  },
});
