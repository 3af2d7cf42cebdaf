/** Lists that come page by page: a page that is not full would count as the last one. Their readers leave gaps out. */
const PAGED: ReadonlySet<string> = new Set(['data', 'activities']);

/**
 * Takes the nulls out of the lists of an answer: whoever read one as a record would fall over it. True if any was there.
 */
export function dropGaps(value: unknown, name = 'data'): boolean {
  if (typeof value !== 'object' || value === null) return false;
  let hadGaps = false;
  if (Array.isArray(value) && !PAGED.has(name)) {
    let kept = 0;
    for (const item of value) if (item !== null) value[kept++] = item;
    hadGaps = kept < value.length;
    value.length = kept;
  }
  for (const [key, member] of Object.entries(value)) if (dropGaps(member, key)) hadGaps = true;
  return hadGaps;
}
