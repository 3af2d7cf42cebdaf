import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { aCase, DEALS, lifeIn } from '../samples/cases';
import { NEED } from '../samples/contacts';
import { Life } from '../samples/life';
import { AGENT, aColleague, cityOf } from '../samples/people';

const SERVICES = [
  'Проверка документов',
  'Подготовка договора купли-продажи',
  'Сопровождение сделки',
  'Консультация',
];

export default application({
  statuses: [
    status(700, 'order_lawyer_new', 'Новый', 5),
    status(701, 'order_lawyer_work', 'В работе', 7),
    status(702, 'order_lawyer_success', 'Документы готовы', 3, { closed: true }),
    status(703, 'order_lawyer_fail', 'Снят', 2, { closed: true }),
  ],
  fields: [
    f.relation('model', 'Карточка', ['bid', 'deal', 'object-realty'], { required: true }),
    f.relation('lawyer', 'Юрист', 'users'),
    f.relation('customer', 'Заказчик', 'users'),
    f.category('serviceType', 'Вид услуги', SERVICES, { required: true }),
    f.date('contract_date', 'Дата договора'),
    f.date('executionDate', 'Срок исполнения'),
    f.date('planSuccessDate', 'Плановая готовность', { system: true }),
    f.date('successDate', 'Готово', { system: true }),
    f.integer('execution_time', 'Время исполнения, ч', { system: true }),
    f.text('note', 'Примечание'),
  ],
  owners: ['customer', 'lawyer'],
  editors: ['Lawyer'],
  title: (text, row) => text('serviceType') || `Заказ юристам № ${row.id}`,
  *samples(dice) {
    for (let index = 0; index < 54; index++) {
      const step = index % 4;
      const service = dice.pick(SERVICES);
      // These services are needed only once a sale has been agreed.
      const isOfDeal = /договора|сделки/.test(service);
      const one = aCase(
        dice,
        ({ need, deal, agent }) =>
          need === NEED.sell &&
          (deal !== undefined) === isOfDeal &&
          (index >= 8 || agent === AGENT) &&
          // The last four belong to the second city, whose company sees only its own records.
          (index < 50 || cityOf(agent) === 1),
      );
      const life = one.agreed ? new Life(dice, one.agreed) : lifeIn(dice, one, step < 2 ? 6 : 60);
      const created_at = life.next();
      const closed = life.nextIf(step > 1);
      yield {
        status_id: 700 + step,
        created_at,
        updated_at: closed ?? created_at,
        author_id: one.agent,
        model: one.deal ? { alias: 'deal', id: one.deal } : { alias: 'bid', id: one.bid },
        lawyer: aColleague(dice, one.agent, 'Lawyer'),
        customer: one.agent,
        serviceType: service,
        contract_date: one.deal && DEALS[one.deal - 1]!.day > 0 ? DEALS[one.deal - 1]!.day : undefined,
        executionDate: Math.ceil(created_at) + dice.number(2, 7),
        ...(step === 2 && { successDate: closed, execution_time: Math.ceil((closed! - created_at) * 24) }),
        note: dice.chance(0.6)
          ? 'Собственников двое, один живёт в другом городе: нужна проверка доверенности.'
          : undefined,
      };
    }
  },
});
