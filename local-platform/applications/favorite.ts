import { application } from '../engine/application';
import { DAY } from '../engine/dates';
import { first } from '../engine/row';
import * as f from '../engine/template';
import { Life } from '../samples/life';

const ANY = [
  'bid',
  'contact',
  'deal',
  'object-realty',
  'task',
  'user',
  'news',
  'contract',
  'sma',
  'new-buildings',
];

/** Which records a person has starred: one record for each star, kept when it is taken back. */
export default application({
  fields: [
    f.yesNo('active', 'В избранном'),
    f.relation('model', 'Карточка', ANY),
    f.string('model_type', 'Раздел'),
  ],
  title: (text) => text('model'),
  *samples(dice, world) {
    for (let index = 0; index < 40; index++) {
      const alias = dice.pick(['bid', 'object-realty', 'deal', 'contact']);
      const application = world.application(alias)!;
      const created = first<number>(application.rows.get(index + 1)!, 'created_at')!;
      yield {
        created_at: new Life(
          dice,
          Math.min(Math.ceil((created - world.started.getTime()) / DAY), -0.01),
        ).next(),
        author_id: dice.chance(0.4) ? 1 : dice.number(2, 40),
        active: dice.chance(0.9),
        model: { alias, id: index + 1 },
        model_type: application.entry.type,
      };
    }
  },
});
