import { diffChars } from 'diff';

export interface DiffRun {
  value: string;
  count: number;
  status: 'added' | 'removed' | 'default';
}

/** The time grows with the square of the changes. With more of them, the whole text counts as new. */
const MOST_CHANGES = 1000;

const run = (value: string, status: DiffRun['status']): DiffRun => ({
  value,
  count: [...value].length,
  status,
});

export const StringDiffService = {
  /** Where characters were replaced, the removed ones come before the added ones. */
  getDiff(oldText: string, newText: string): { diff: DiffRun[] } {
    const runs = diffChars(oldText, newText, { maxEditLength: MOST_CHANGES })?.map(
      ({ value, added, removed }) => run(value, added ? 'added' : removed ? 'removed' : 'default'),
    ) ?? [run(oldText, 'removed'), run(newText, 'added')];
    return { diff: runs.filter(({ value }) => value) };
  },
};
