import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';

const SERVICES = [
  'Проверка документов',
  'Подготовка договора купли-продажи',
  'Сопровождение сделки',
  'Консультация',
];

export default application({
  statuses: [
    status(700, 'order_lawyer_new', 'Новый', 5),
    status(701, 'order_lawyer_work', 'В работе', 6),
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
    for (let index = 0; index < 50; index++) {
      const status_id = 700 + (index % 4);
      yield {
        status_id,
        created_at: -dice.number(1, 90),
        model: { alias: dice.pick(['bid', 'bid', 'deal']), id: dice.number(1, 100) },
        lawyer: dice.pick([5, 10, 15]),
        customer: dice.chance(0.5) ? 1 : dice.number(1, 40),
        serviceType: dice.pick(SERVICES),
        contract_date: dice.number(1, 20),
        executionDate: dice.number(-10, 10),
        successDate: status_id === 702 ? -1 : undefined,
        execution_time: status_id === 702 ? dice.number(2, 70) : undefined,
        note: dice.chance(0.6)
          ? 'Собственников двое, один живёт в другом городе: нужна проверка доверенности.'
          : undefined,
      };
    }
  },
});
