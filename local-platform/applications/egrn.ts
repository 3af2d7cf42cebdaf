import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';

const TYPES = ['Об объекте недвижимости', 'О переходе прав', 'О правах отдельного лица'];

export default application({
  statuses: [
    status(1100, 'egrn_new', 'Новый', 5),
    status(1101, 'egrn_sent', 'Отправлен', 6),
    status(1102, 'egrn_success', 'Исполнен', 3, { closed: true }),
    status(1103, 'egrn_fail', 'Срыв', 2, { closed: true }),
  ],
  fields: [
    f.relation('objectRealty', 'Объект', 'object-realty'),
    f.category('type', 'Вид выписки', TYPES, { required: true }),
    f.string('address', 'Адрес', { disabled: true }),
    f.string('cadastralNumber', 'Кадастровый номер'),
    f.relation('user', 'Заказчик', 'users'),
    f.relation('responsible', 'Исполнитель', 'users'),
    f.text('om_note', 'Примечание'),
    f.date('sentDate', 'Отправлен', { system: true }),
    f.date('executionDate', 'Начало исполнения', { system: true }),
    f.date('successDate', 'Исполнен', { system: true }),
    f.integer('executionTime', 'Время исполнения, ч', { system: true }),
    f.category('failReason', 'Причина срыва', ['Номер не найден', 'Сведения недоступны'], { system: true }),
  ],
  owners: ['user', 'responsible'],
  title: (text, row) => text('address') || text('objectRealty') || `Выписка № ${row.id}`,
  changed(row, changed, { user }) {
    if (!changed.has('user') && !row.values.user?.length) row.values.user = [{ alias: 'users', id: user.id }];
  },
  *samples(dice) {
    for (let index = 0; index < 40; index++) {
      const status_id = 1100 + (index % 4);
      yield {
        status_id,
        created_at: -dice.number(1, 90),
        objectRealty: index % 8 === 7 ? undefined : dice.number(1, 300),
        type: dice.number(1, 3),
        address: index % 8 === 7 ? 'Россия, Московская область, Красногорск, улица Ленина, 12' : undefined,
        cadastralNumber: `77:01:000${dice.number(1000, 9999)}:${dice.number(100, 9999)}`,
        user: dice.chance(0.6) ? 1 : dice.number(1, 40),
        executionDate: -dice.number(1, 20),
        executionTime: status_id === 1102 ? dice.number(0, 40) : undefined,
        successDate: status_id === 1102 ? -1 : undefined,
        failReason: status_id === 1103 ? dice.number(1, 2) : undefined,
      };
    }
  },
});
