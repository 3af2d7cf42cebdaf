import { application } from '../engine/application';
import { first } from '../engine/row';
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
  *samples(dice, world) {
    const objects = world.application('object-realty')!.rows;
    for (let index = 0; index < 40; index++) {
      const status_id = 1100 + (index % 4);
      const object = index % 8 === 7 ? undefined : objects.get(dice.number(1, 300))!;
      yield {
        status_id,
        created_at: -dice.number(1, 90),
        objectRealty: object?.id,
        type: dice.number(1, 3),
        address: object ? undefined : 'Россия, Московская область, Красногорск, улица Ленина, 12',
        cadastralNumber: object ? first<{ value: string }>(object, 'cad_number')?.value : '50:11:0010203:482',
        user: dice.chance(0.6) ? 1 : dice.number(1, 40),
        executionDate: -dice.number(1, 20),
        executionTime: status_id === 1102 ? dice.number(0, 40) : undefined,
        successDate: status_id === 1102 ? -1 : undefined,
        failReason: status_id === 1103 ? dice.number(1, 2) : undefined,
      };
    }
  },
});
