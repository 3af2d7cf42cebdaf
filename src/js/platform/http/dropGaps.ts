/** Lists that come in pages: a page with fewer records would look like the last. Their readers skip nulls. */
const PAGED: ReadonlySet<string> = new Set(['data', 'activities']);

/**
 * Removes the nulls from the lists of an answer, since code that reads them as records would fail. Tells if
 * there were any.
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
