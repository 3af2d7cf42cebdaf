import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { daysAgo, Life } from '../samples/life';

const NAMES = [
  'Отчёт по звонкам за месяц',
  'Печать договора из карточки',
  'Поиск по номеру телефона',
  'Выгрузка объектов на новую площадку с ежедневной сверкой цен и фотографий',
  'Напоминание о дне рождения клиента',
  'Сортировка подборов по дате',
  'Подпись к фотографиям в объявлении',
  'Второй телефон в карточке собственника',
  'Ссылка на карту в письме клиенту',
];

export default application({
  statuses: [
    status(1200, 'od_new', 'Новый', 5),
    status(1201, 'od_work', 'В разработке', 7),
    status(1202, 'od_test', 'Тестирование', 1),
    status(1203, 'od_done', 'Выпущен', 3, { closed: true }),
    status(1204, 'od_canceled', 'Отменён', 2, { closed: true }),
  ],
  fields: [
    f.string('name', 'Название', { required: true }),
    f.relation('director', 'Руководитель', 'users'),
    f.relation('responsible', 'Ответственный', 'users', { required: true }),
    f.category('priority', 'Приоритет', ['Низкий', 'Обычный', 'Высокий']),
    f.date('finish_pln_at', 'Плановое завершение'),
    f.text('note', 'Описание'),
    f.date('agreement_at', 'Согласован'),
    f.date('accepted_at', 'Принят'),
    f.date('start_testing_at', 'Начало тестирования'),
    f.date('completed_testing_at', 'Окончание тестирования'),
    f.date('upload_dev_date_at', 'Выложен'),
    f.date('delivery_at', 'Сдан'),
    f.date('finished_at', 'Завершён'),
    f.date('reason_cancel_at', 'Отменён'),
    f.category('type', 'Вид', ['Новая возможность', 'Исправление']),
    f.category('direction', 'Направление', ['Продажи', 'Реклама', 'Учёт']),
    f.relation('type_project', 'Проект', 'project'),
    f.category('branch_type', 'Вид ветки', ['Основная', 'Отдельная']),
    f.string('name_branch', 'Ветка'),
    f.relation('team', 'Команда', 'users', { multiple: true }),
    f.text('reason_for_cancel', 'Причина отмены'),
  ],
  owners: ['director', 'responsible', 'team'],
  title: (text) => text('name'),
  *samples(dice) {
    for (let index = 0; index < 30; index++) {
      const step = index % 5;
      const created_at = daysAgo(dice, 2, step ? 200 : 10);
      const life = new Life(dice, created_at);
      yield {
        status_id: 1200 + step,
        created_at,
        author_id: 4,
        accepted_at: life.nextIf(step > 0),
        start_testing_at: life.nextIf(step === 2 || step === 3),
        finished_at: life.nextIf(step === 3),
        reason_cancel_at: life.nextIf(step === 4),
        name: NAMES[index % NAMES.length],
        director: 4,
        responsible: dice.number(1, 20),
        priority: dice.number(1, 3),
        finish_pln_at: (step < 3 ? 0 : Math.ceil(created_at)) + dice.number(10, 60),
        note: '<p>Сейчас это делается <b>вручную</b>. Нужно:</p><ul><li>кнопка в карточке</li><li>отчёт по отделам</li></ul>',
        type_project: dice.number(1, 3),
        team: [dice.number(7, 40), dice.number(7, 40)],
      };
    }
  },
});
