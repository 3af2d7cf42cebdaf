import { application } from '../engine/application';
import type { Reference } from '../engine/fieldTypes/relation';
import { first } from '../engine/row';
import { status } from '../engine/statuses';
import * as f from '../engine/template';

const [WAITING, COMPLETED] = [2550, 2551];

/** The turnover: each agent's share of the fee for a deal that has been sent to accounting. */
export default application({
  statuses: [
    status(WAITING, 'access_to_accounting_new', 'На проверке', 5),
    status(COMPLETED, 'access_to_accounting_done', 'Проведён', 3, { closed: true }),
  ],
  fields: [
    f.relation('agent', 'Агент', 'users', { required: true }),
    f.relation('deal', 'Сделка', 'deal'),
    f.money('val', 'Вал'),
    f.date('date_completed', 'Дата проведения', { system: true }),
  ],
  owners: ['agent'],
  lastEntryDecides: ['agent'],
  title: (text) => text('deal'),
  *samples(_, world) {
    for (const deal of world.application('deal')!.rows.values()) {
      const handed = first<number>(deal, 'accessToAccountingDate');
      if (!handed) continue;
      const completed = first<number>(deal, 'accountingDate');
      const fee = Number(first<{ value: string }>(deal, 'feePlan')?.value);
      const agents = deal.values.agents as Reference[];
      for (const { id } of agents) {
        yield {
          status_id: completed ? COMPLETED : WAITING,
          created_at: new Date(handed),
          author_id: id,
          agent: id,
          deal: deal.id,
          val: Math.round(fee / agents.length),
          date_completed: completed && new Date(completed),
        };
      }
    }
  },
});
