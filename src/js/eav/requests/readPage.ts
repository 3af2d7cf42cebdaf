import type { PageRequest } from './PaginationHelper';

const MOST_AT_ONCE = 100;

/**
 * Reads the part of a list that is requested. For an update that may be more than the platform gives at once:
 * then several requests follow each other, and their records are returned together.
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
    // The platform may give fewer records than requested. Less than a normal page means the end.
    const isEnd = data.length >= limit || come.length < Math.min(step.limit, pageSize);
    if (isEnd || !isCurrent()) return { ...reply, data };
  }
}
