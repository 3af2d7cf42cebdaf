import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { anObjectCase, lifeIn } from '../samples/cases';
import { AGENT } from '../samples/people';

const MARKETER = 6;

const SERVICES = [
  { id: 700, text: 'Планировка объекта', code: 'make_layout' },
  { id: 2, text: 'Фотосъёмка', code: 'photo' },
  { id: 3, text: 'Баннер на фасад', code: 'banner' },
  { id: 4, text: 'Печать листовок', code: 'print' },
];

export default application({
  statuses: [
    status(800, 'om_new', 'Новый', 5),
    status(801, 'om_work', 'В работе', 7),
    status(802, 'om_delivery_work', 'Сдан на проверку', 1),
    status(803, 'om_completed', 'Исполнен', 3, { closed: true }),
    status(804, 'om_canceled', 'Отменён', 2, { closed: true }),
  ],
  fields: [
    f.string('name', 'Название'),
    f.relation('marketing_relation', 'Карточка', ['bid', 'object-realty']),
    f.category('type_service', 'Вид услуги', SERVICES, { multiple: true, required: true }),
    f.category('type_layout', 'Вид планировки', ['Двухмерная', 'Трёхмерная', 'С мебелью']),
    f.text('om_note', 'Примечание'),
    f.money('price', 'Стоимость', { system: true }),
    f.yesNo('write_off_balance', 'Списать с баланса'),
    f.date('desired_market_at', 'Желаемая дата', { disabled: true }),
    f.date('plane_market_at', 'Плановая дата'),
    f.date('work_market_at', 'Взят в работу', { system: true }),
    f.date('order_market_finished_at', 'Исполнен', { system: true }),
    f.relation('user', 'Заказчик', 'users'),
    f.relation('responsible', 'Исполнитель', 'users'),
  ],
  owners: ['user', 'responsible'],
  editors: ['Marketing'],
  title: (text) => text('name') || text('type_service'),
  /** The app's form does not ask who will carry out the order, so the marketer is filled in here. */
  changed({ values }, _changed, _asking, before) {
    if (!before && !values.responsible?.length) values.responsible = [{ alias: 'users', id: MARKETER }];
  },
  *samples(dice) {
    for (let index = 0; index < 50; index++) {
      const service = dice.pick(SERVICES);
      const step = index % 5;
      const one = anObjectCase(
        dice,
        ({ category, agent }) => category.code !== 'land' && (index > 4 || agent === AGENT),
      );
      const life = lifeIn(dice, one, step < 3 ? 10 : 60);
      const created_at = life.next();
      const desired = Math.ceil(created_at) + dice.number(3, 10);
      yield {
        status_id: 800 + step,
        created_at,
        author_id: one.agent,
        work_market_at: life.nextIf(step > 0),
        order_market_finished_at: life.nextIf(step === 3),
        name: service.text,
        marketing_relation:
          index % 2 ? { alias: 'bid', id: one.bid } : { alias: 'object-realty', id: one.object.id },
        type_service: [service.id],
        type_layout: service.code === 'make_layout' ? dice.number(1, 3) : undefined,
        om_note: dice.chance(0.5) ? 'Нужно к ближайшим показам, собственник предупреждён.' : undefined,
        price: dice.number(5, 60) * 100,
        desired_market_at: desired,
        plane_market_at: desired + dice.number(0, 2),
        user: one.agent,
        responsible: MARKETER,
      };
    }
  },
});
