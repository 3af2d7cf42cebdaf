import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';

const COMMENTS = [
  'Добавьте не менее пяти фотографий, включая кухню и санузел.',
  'Цена в объявлении не совпадает с ценой в договоре.',
  'Укажите кадастровый номер и приложите выписку, без неё объект нельзя разместить на досках.',
];

export default application({
  statuses: [
    status(900, 'moderation_new', 'Новая', 5),
    status(901, 'moderation_temp_passed', 'Временно пройдена', 6),
    status(902, 'moderation_passed', 'Пройдена', 3, { closed: true }),
    status(903, 'moderation_canceled', 'Не пройдена', 2, { closed: true }),
  ],
  fields: [
    f.relation('lead', 'Объект', 'object-realty', { required: true }),
    f.relation('agent', 'Агент', 'users'),
    f.relation('user', 'Модератор', 'users'),
    f.text('moderator_comment', 'Комментарий модератора'),
    f.date('date_done_plan', 'Проверить до'),
    f.date('date_done_fackt', 'Проверен'),
    f.date('date_activation_to', 'Активен до'),
  ],
  owners: ['agent', 'user'],
  title: (text, row) => text('lead') || `Модерация № ${row.id}`,
  *samples(dice) {
    for (let index = 0; index < 60; index++) {
      const status_id = 900 + (index % 4);
      yield {
        status_id,
        created_at: -dice.number(1, 60),
        author_id: 1,
        lead: index + 1,
        agent: dice.chance(0.5) ? 1 : dice.number(1, 40),
        user: dice.number(7, 40),
        moderator_comment: status_id === 900 ? undefined : dice.pick(COMMENTS),
        date_done_plan: dice.number(-5, 5),
        date_done_fackt: status_id === 900 ? undefined : -dice.number(0, 5),
        date_activation_to: dice.number(10, 60),
      };
    }
  },
});
