/** @jest-environment node */
import { dropGaps } from './dropGaps';

test.each([
  {
    answer: { data: { roles: [null, 1, null, 0, ''] }, meta: null },
    left: { data: { roles: [1, 0, ''] }, meta: null },
    hadGaps: true,
  },
  {
    answer: { data: [null, { roles: [null] }], uploads: [null] },
    left: { data: [null, { roles: [] }], uploads: [] },
    hadGaps: true,
  },
  { answer: { activities: [null, 1] }, left: { activities: [null, 1] }, hadGaps: false },
  { answer: [{ roles: [null] }, null], left: [{ roles: [] }, null], hadGaps: true },
  { answer: { data: [{ value: null }] }, left: { data: [{ value: null }] }, hadGaps: false },
  { answer: null, left: null, hadGaps: false },
])('of $answer stays $left', ({ answer, left, hadGaps }) => {
  expect(dropGaps(answer)).toBe(hadGaps);
  expect(answer).toEqual(left);
});
