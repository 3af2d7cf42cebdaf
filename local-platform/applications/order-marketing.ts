import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';

const SERVICES = [
  { id: 1, text: 'Планировка объекта', code: 'make_layout' },
  { id: 2, text: 'Фотосъёмка', code: 'photo' },
  { id: 3, text: 'Баннер на фасад', code: 'banner' },
  { id: 4, text: 'Печать листовок', code: 'print' },
];

export default application({
  statuses: [
    status(800, 'om_new', 'Новый', 5),
    status(801, 'om_work', 'В работе', 6),
    status(802, 'om_delivery_work', 'Сдан на проверку', 7),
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
  *samples(dice) {
    for (let index = 0; index < 50; index++) {
      const service = dice.pick(SERVICES);
      yield {
        status_id: 800 + (index % 5),
        created_at: -dice.number(1, 90),
        name: service.text,
        marketing_relation: { alias: dice.pick(['bid', 'object-realty']), id: dice.number(1, 100) },
        type_service: [service.id],
        type_layout: service.id === 1 ? dice.number(1, 3) : undefined,
        om_note: dice.chance(0.5)
          ? 'Нужны вертикальные фотографии для объявления и общий вид двора.'
          : undefined,
        price: dice.number(5, 60) * 100,
        desired_market_at: dice.number(-5, 10),
        plane_market_at: dice.number(-5, 12),
        user: dice.chance(0.5) ? 1 : dice.number(1, 40),
        responsible: 6,
      };
    }
  },
});
