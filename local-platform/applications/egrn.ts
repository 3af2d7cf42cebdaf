import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { anObjectCase, lifeIn } from '../samples/cases';
import { cadastralNumber } from '../samples/realty';

const TYPES = ['Об объекте недвижимости', 'О переходе прав', 'О правах отдельного лица'];

export default application({
  statuses: [
    status(1100, 'egrn_new', 'Новый', 5),
    status(1101, 'egrn_sent', 'Отправлен', 7),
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
  ignores: ['custom_address'],
  owners: ['user', 'responsible'],
  title: (text, row) => text('address') || text('objectRealty') || `Выписка № ${row.id}`,
  changed(row, changed, { user }) {
    if (!changed.has('user') && !row.values.user?.length) row.values.user = [{ alias: 'users', id: user.id }];
  },
  *samples(dice) {
    for (let index = 0; index < 40; index++) {
      const step = index % 4;
      const one = anObjectCase(dice);
      const life = lifeIn(dice, one, step < 2 ? 3 : 60);
      const created_at = life.next();
      const sent = life.nextIf(step > 0);
      const hours = dice.number(1, 40);
      const done = sent && step === 2 ? Math.min(sent + hours / 24, life.next()) : undefined;
      yield {
        status_id: 1100 + step,
        created_at,
        author_id: one.agent,
        user: one.agent,
        type: dice.number(1, 3),
        // Some extracts are for an address without an object of the agency.
        ...(index % 8 === 7
          ? {
              address: 'Россия, Московская область, Красногорск, улица Ленина, 12',
              cadastralNumber: '50:11:0010203:482',
            }
          : { objectRealty: one.object.id, cadastralNumber: cadastralNumber(one.object) }),
        sentDate: sent,
        executionDate: sent,
        successDate: done,
        executionTime: done && Math.round((done - sent!) * 24),
        failReason: step === 3 ? dice.number(1, 2) : undefined,
      };
    }
  },
});
