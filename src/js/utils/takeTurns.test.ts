/** @jest-environment node */
import { takeTurns } from './takeTurns';

test.each([1, 3])('of all tasks %i run at once, in their order, whatever becomes of them', async (atOnce) => {
  const inTurn = takeTurns(atOnce);
  const begun: number[] = [];
  let running = 0;
  let most = 0;
  const run = (task: number) =>
    inTurn(async () => {
      begun.push(task);
      running += 1;
      most = Math.max(most, running);
      await new Promise((later) => setTimeout(later));
      running -= 1;
      if (task % 2) throw new Error('It failed');
    });
  await Promise.allSettled([1, 2, 3, 4, 5].map(run));
  await Promise.allSettled([6, 7, 8, 9].map(run));
  expect(begun).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9]);
  expect(most).toBe(atOnce);
});
