import { TASK_STATES } from '../applications/task';
import { routes } from '../engine/api';
import { DAY, PLATFORM_ZONE, startOfDay } from '../engine/dates';
import { type Reference, sameAlias } from '../engine/fieldTypes/relation';
import { filterOf } from '../engine/filters';
import { visibleRecord } from '../engine/find';
import { rightsOf } from '../engine/rights';
import { first, type Row } from '../engine/row';
import { showRecord } from '../engine/show';
import type { Account } from '../samples/accounts';
import { unitLedBy } from '../samples/organization';

const PAGE = 10;
const isOpen = (row: Row) => first<number>(row, 'state') === TASK_STATES[0]!.id;
const due = (row: Row) => first<number>(row, 'finish_date_planned') ?? Number.POSITIVE_INFINITY;

const open = { external_id: 'state', structure_type: 'terms', values: [TASK_STATES[0]!.id] };
const people = (external_id: string, special: string, invert?: boolean) => ({
  external_id,
  structure_type: 'terms',
  values: [{ special }],
  ...(invert && { invert }),
});
/** The tabs of the tasks screen. The app sends the filter of a tab back with its search. */
const tabsOf = ({ role }: Account) => {
  const ofOthers = [open, people('responsible', 'myself', true)];
  const unit = unitLedBy(role);
  return [
    { id: 'my', title: 'Мои', filters: [open, people('responsible', 'myself')] },
    { id: 'delegated', title: 'Поручил', filters: [...ofOthers, people('author_id', 'myself')] },
    ...(unit
      ? [
          {
            id: 'subordinates',
            title: 'Подчинённых',
            filters: [...ofOthers, people('responsible', `my_${unit}`)],
          },
        ]
      : []),
  ];
};

export default routes((api, world) => {
  const tasks = () => world.application('task')!;

  api.get('/eav/task/statistics', (c) => {
    const user = c.get('user');
    const now = world.now().getTime();
    const today = startOfDay(now, user.timezone ?? PLATFORM_ZONE);
    const mine = [...tasks().rows.values()].filter(
      (row) => isOpen(row) && first<Reference>(row, 'responsible')?.id === user.id,
    );
    return c.json({
      data: {
        today: mine.filter((row) => due(row) >= today && due(row) < today + DAY).length,
        overdue: mine.filter((row) => due(row) < now).length,
        my_total: mine.length,
      },
    });
  });

  api.get('/eav/task/details', (c) => {
    const user = c.get('user');
    const data = tabsOf(user).map((tab) => {
      const meets = filterOf(tasks(), tab.filters, { world, user });
      const total = [...tasks().rows.values()].filter(meets).length;
      return {
        id: tab.id,
        title: tab.title,
        total,
        filter: { sort_by: 'finish_date_planned', filter_values: { filters: tab.filters } },
      };
    });
    return c.json({ data });
  });

  api.get('/eav/get-task-list/:alias/:id{[0-9]+}', (c) => {
    const { application, row } = visibleRecord(world, c);
    const offset = Number(c.req.query('offset') ?? 0);
    const user = c.get('user');
    const found = [...tasks().rows.values()]
      .filter((task) => {
        const related = first<Reference>(task, 'model_related');
        return related?.id === row.id && sameAlias(related.alias, application.alias);
      })
      .filter((task) => rightsOf(world, tasks(), task, user).view)
      .sort((a, b) => Number(isOpen(b)) - Number(isOpen(a)) || due(a) - due(b));
    return c.json({
      data: found
        .slice(offset, offset + PAGE)
        .map((task) => showRecord(tasks(), task, world, { user, withConfig: true })),
      meta: { total: found.length },
    });
  });
});
