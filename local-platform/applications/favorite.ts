import { type Application, application } from '../engine/application';
import { DAY } from '../engine/dates';
import { rightsOf } from '../engine/rights';
import { first, type Row } from '../engine/row';
import * as f from '../engine/template';
import { ACCOUNTS } from '../samples/accounts';
import { Life } from '../samples/life';
import { AGENT } from '../samples/people';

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

const STARRED = ['bid', 'object-realty', 'deal', 'contact'];

/** The users' favourites, with a record for each. The record stays when the favourite is removed. */
export default application({
  fields: [
    f.yesNo('active', 'В избранном'),
    f.relation('model', 'Карточка', ANY, { required: true }),
    f.string('model_type', 'Раздел'),
  ],
  owners: ['author_id'],
  title: (text) => text('model'),
  *samples(dice, world) {
    const star = (application: Application, row: Row, author: () => number) => {
      const days = Math.ceil((first<number>(row, 'created_at')! - world.started.getTime()) / DAY);
      return {
        created_at: new Life(dice, Math.min(days, -0.01)).next(),
        author_id: author(),
        active: dice.chance(0.9),
        model: { alias: application.entry.alias, id: row.id },
        model_type: application.entry.type,
      };
    };
    for (let index = 0; index < 40; index++) {
      const application = world.application(dice.pick(STARRED))!;
      const row = application.rows.get(index + 1)!;
      yield star(application, row, () => (dice.chance(0.4) ? AGENT : dice.number(ACCOUNTS.length + 1, 40)));
    }
    // The other accounts have favourites that they are allowed to open.
    for (const account of ACCOUNTS.filter(({ id }) => id !== AGENT)) {
      for (const application of STARRED.map((alias) => world.application(alias)!)) {
        const row = dice.find(
          [...application.rows.values()],
          (one) => rightsOf(world, application, one, account).view === 1,
        );
        yield star(application, row, () => account.id);
      }
    }
  },
});
