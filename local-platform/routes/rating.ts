import { jsonBody, routes } from '../engine/api';
import { DAY, readDate } from '../engine/dates';
import type { Reference } from '../engine/fieldTypes/relation';
import { invalid } from '../engine/refusal';
import { first } from '../engine/row';
import type { World } from '../engine/world';
import { DEAL } from '../samples/cases';
import { organizationOf, positionOf, UNITS, type UnitName } from '../samples/organization';
import { AGENTS, type Employee, fullName } from '../samples/people';

interface Search {
  q?: {
    structure?: { type?: string };
    parent_structure?: { type: UnitName; id: number };
    periods?: ({ date_start?: string; date_end?: string } | null)[];
  };
  limit?: number;
  offset?: number;
}

function startOf(day: string | undefined) {
  const at = readDate(`${day}T00:00:00+03:00`);
  if (!at) throw invalid({ 'q.periods': ['Укажите первый и последний день периода.'] });
  return at;
}

/** Ranks agents by the fees of their deals in these days, then by score. Empty if there were no deals. */
function rank(world: World, agents: readonly Employee[], from: number, until: number) {
  const turnover = new Map<number, number>();
  for (const deal of world.application('deal')!.rows.values()) {
    const day = first<number>(deal, 'dateDeal') ?? Number.NaN;
    if (first(deal, 'status_id') === DEAL.failed || !(day >= from && day < until)) continue;
    const fee = Number(first<{ value: string }>(deal, 'feePlan')?.value ?? 0);
    const sharers = (deal.values.agents ?? []) as Reference[];
    for (const { id } of sharers) turnover.set(id, (turnover.get(id) ?? 0) + fee / sharers.length);
  }
  if (!agents.some(({ id }) => turnover.has(id))) return [];
  const users = world.application('user')!.rows;
  const scoreOf = ({ id }: Employee) => first<number>(users.get(id)!, 'score') ?? 0;
  const earnedBy = ({ id }: Employee) => turnover.get(id) ?? 0;
  return [...agents].sort((a, b) => earnedBy(b) - earnedBy(a) || scoreOf(b) - scoreOf(a));
}

export default routes((api, world) => {
  api.post('/plugin/rating/search', async (c) => {
    const { q, limit = 20, offset = 0 } = await jsonBody<Search>(c);
    if (q?.structure?.type !== 'users')
      throw invalid({ 'q.structure.type': ['Рейтинг ведётся по сотрудникам.'] });
    if (!Array.isArray(q.periods) || !q.periods.length) throw invalid({ 'q.periods': ['Укажите период.'] });
    const parent = q.parent_structure;
    const unit = parent && UNITS[parent.type];
    if (parent && !unit) throw invalid({ 'q.parent_structure.type': ['Такого подразделения нет.'] });

    const agents = AGENTS.map(({ id }) => world.person(id)!).filter(
      (one) => !unit || one[unit] === parent.id,
    );
    const ranks = q.periods.map((period) =>
      rank(world, agents, startOf(period?.date_start), startOf(period?.date_end) + DAY),
    );
    const data = ranks[0]!.slice(offset, offset + limit).map((one) => ({
      structure: {
        id: one.id,
        avatar: world.portrait(one.id),
        fio: fullName(one),
        position: positionOf(one.positionId),
        company: organizationOf(one).company,
      },
      // The place 0 means that the agent is not ranked.
      periods: ranks.map((ranked) => ({ place: ranked.indexOf(one) + 1 })),
    }));
    return c.json({ data });
  });
});
