/** Takes the nulls out of all lists of an answer: whoever read one as a record would fall over it. True if any was there. */
export function dropGaps(value: unknown): boolean {
  if (typeof value !== 'object' || value === null) return false;
  let hadGaps = false;
  if (Array.isArray(value)) {
    let kept = 0;
    for (const item of value) if (item !== null) value[kept++] = item;
    hadGaps = kept < value.length;
    value.length = kept;
  }
  for (const key in value) {
    if (dropGaps((value as Record<string, unknown>)[key])) hadGaps = true;
  }
  return hadGaps;
}
