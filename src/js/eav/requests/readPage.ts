import type { PageRequest } from './PaginationHelper';

const MOST_AT_ONCE = 100;

/**
 * Reads what a list asks for. To be renewed it may ask for more than a platform gives at once: then one request follows
 * the other, each behind what has come, and all of it arrives together.
 */
export async function readPage<Item, Reply extends { data?: Item[] | null }>(
  { offset, limit, pageSize, isCurrent }: PageRequest,
  ask: (step: Pick<PageRequest, 'offset' | 'limit'>) => Promise<Reply>,
): Promise<Reply & { data: Item[] }> {
  const data: Item[] = [];
  for (;;) {
    const step = { offset: offset + data.length, limit: Math.min(limit - data.length, MOST_AT_ONCE) };
    const reply = await ask(step);
    const come = reply.data ?? [];
    data.push(...come);
    // A platform may give fewer than it is asked for, but less than an ordinary page is the end.
    const isEnd = data.length >= limit || come.length < Math.min(step.limit, pageSize);
    if (isEnd || !isCurrent()) return { ...reply, data };
  }
}
