import { orLeftOut } from '@/services/analytics';

/** Reads a list item by item. Unreadable items are left out and reported. No list gives an empty one. */
export function readEach<Raw, T>(
  what: string,
  list: readonly Raw[] | null | undefined,
  read: (item: Raw) => T,
): T[] {
  if (!Array.isArray(list)) return [];
  return list.map((item) => orLeftOut(what, () => read(item))).filter((item) => item !== undefined);
}

/** For `readEach`, where the records of a list are used as they came. */
export function asRecord<Raw>(item: Raw): Raw {
  if (item === null || typeof item !== 'object') throw new Error('it is no record');
  return item;
}
