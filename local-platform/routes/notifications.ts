import { jsonBody, routes } from '../engine/api';
import { platformDate } from '../engine/dates';
import { invalid } from '../engine/refusal';
import { fullName } from '../samples/people';

const KINDS = [
  { alias: 'bid', title: 'Заявка', type: 'comment', text: 'Новый комментарий: клиент просит перезвонить' },
  { alias: 'object-realty', title: 'Объект', type: 'status', text: 'Объект прошёл модерацию' },
  { alias: 'task', title: 'Задача', type: 'task', text: 'Срок задачи истекает сегодня' },
  { alias: 'deal', title: 'Сделка', type: 'file', text: 'Добавлен файл «Договор»' },
  { alias: 'news', title: 'Новость', type: 'creation', text: 'Опубликована новость' },
];

/** What the platform has told each user, grouped by the record that it is about. */
export default routes((api, world) => {
  const read = new Set<string>();
  const all = (userId: number) =>
    Array.from({ length: 34 }, (_, index) => {
      const kind = KINDS[index % KINDS.length]!;
      const person = world.person((index % 9) + 2)!;
      const id = index + 1;
      const viewed = read.has(`${userId}/${kind.alias}/${id}`) || index % 4 === 3;
      return {
        context: { id, facade_alias: kind.alias, facade_title: `${kind.title} № ${id}`, data: {} },
        notifications: [
          {
            id,
            text: kind.text,
            type: kind.type,
            created_by:
              index % 5 === 1 ? 0 : { name: fullName(person), image: { link: world.portrait(person.id) } },
            created_at: platformDate(world.started.getTime() - index * 7200_000),
            viewed_at: viewed ? platformDate(world.started.getTime()) : null,
            data: {},
          },
        ],
      };
    });

  api.get('/notify', (c) => {
    const userId = c.get('user').id;
    let filter: { read?: number; groups_alias?: string[] };
    try {
      filter = JSON.parse(c.req.query('filter') ?? '{}');
    } catch {
      throw invalid({ filter: ['Неверный фильтр.'] });
    }
    const unread = all(userId).filter(({ notifications }) => !notifications[0]!.viewed_at);
    const wanted = filter.groups_alias?.[0] ?? 'all';
    const list = (filter.read === 0 ? unread : all(userId)).filter(
      ({ context }) => wanted === 'all' || context.facade_alias === wanted,
    );
    if (c.req.query('sort_direction') === 'asc') list.reverse();
    const offset = Number(c.req.query('offset') ?? 0);
    const groups = KINDS.map(({ alias }) => ({
      alias,
      title: world.application(alias)!.entry.title,
      count: unread.filter(({ context }) => context.facade_alias === alias).length,
    }));
    const data = list.slice(offset, offset + Number(c.req.query('limit') ?? 10));
    const counted = [{ alias: 'all', title: 'Все', count: unread.length }, ...groups];
    return c.json({ data: { data, groups: counted } });
  });

  api.post('/notify', async (c) => {
    const { filter, read: mark } = await jsonBody<{ filter?: Mark; read?: number }>(c);
    const { created_from, entity } = filter ?? {};
    if (!created_from || typeof entity?.id !== 'string' || (mark !== 0 && mark !== 1)) {
      throw invalid({ filter: ['Неверный фильтр.'] });
    }
    const key = `${c.get('user').id}/${entity.alias}/${entity.id}`;
    if (mark) read.add(key);
    else read.delete(key);
    return c.json({ status: 'ok' });
  });
});

interface Mark {
  created_from?: string;
  entity?: { id?: string; alias?: string };
}
