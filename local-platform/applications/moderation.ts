import { application } from '../engine/application';
import { status } from '../engine/statuses';
import * as f from '../engine/template';
import { MODERATED, OBJECT, OBJECT_CASES, publishedOn } from '../samples/cases';
import { aColleague } from '../samples/people';

/** The moderator's comments, by the status of the moderation. */
const COMMENTS: Record<number, string> = {
  901: 'Добавьте, пожалуйста, ещё фотографий: пока объект активен временно.',
  903: 'Цена в объявлении не совпадает с ценой в договоре. Приложите выписку, без неё объект нельзя разместить на досках.',
};

export default application({
  statuses: [
    status(900, 'moderation_new', 'Новая', 5),
    status(901, 'moderation_temp_passed', 'Временно пройдена', 7),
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
  badge: ['date_done_plan'],
  title: (text, row) => text('lead') || `Модерация № ${row.id}`,
  *samples(dice) {
    for (const one of OBJECT_CASES.slice(0, MODERATED)) {
      const { id, status } = one.object;
      // One draft of three has never been sent.
      if (status === OBJECT.draft && id % 3 === 2) continue;
      const passed = id % 2 ? 902 : 901;
      const status_id = { [OBJECT.moderation]: 900, [OBJECT.draft]: 903 }[status] ?? passed;
      yield {
        status_id,
        created_at: one.offered,
        author_id: one.agent,
        lead: id,
        agent: one.agent,
        user: aColleague(dice, one.agent, 'Lawyer'),
        moderator_comment: COMMENTS[status_id],
        date_done_plan: Math.ceil(one.offered) + 3,
        date_done_fackt: status_id === 900 ? undefined : publishedOn(one),
        date_activation_to: status === OBJECT.active ? dice.number(10, 60) : undefined,
      };
    }
  },
});
