/** @jest-environment node */
import { placePrices, reachOf, type Spot, stepsToUnfold } from './placePrices';

const at = (x: number, y: number, width = 80): Spot => ({ x, y, width });

test.each([
  { case: 'side by side', spots: [at(0, 0), at(84, 0)], shown: [0, 1] },
  { case: 'side by side, too close', spots: [at(0, 0), at(83, 0)], shown: [0] },
  { case: 'one above the other', spots: [at(0, 0), at(0, -38)], shown: [0, 1] },
  { case: 'a price on another’s point', spots: [at(0, 0), at(30, -20)], shown: [1] },
  { case: 'almost the same point', spots: [at(1, 0), at(0, 0), at(2, 0)], shown: [1] },
  { case: 'a chain, from the north', spots: [at(0, 40), at(60, 20), at(120, 0)], shown: [0, 2] },
  { case: 'narrow ones', spots: [at(0, 0, 40), at(44, 0, 40), at(0, 70)], shown: [0, 1, 2] },
])('$case: the prices of $shown are shown, in any order of the answer', ({ spots, shown }) => {
  const expected = new Set(shown.map((index) => spots[index]));
  expect(new Set(placePrices(spots).prices)).toEqual(expected);
  expect(new Set(placePrices([...spots].reverse()).prices)).toEqual(expected);
});

test('the chosen price is shown instead of those that it covers, and brings back no other', () => {
  const [west, middle, east] = [at(-50, 0), at(0, -1), at(50, 0)];
  expect(placePrices([west, middle, east])).toEqual({ prices: [middle], dots: [west, east] });
  expect(placePrices([west, middle, east], west)).toEqual({ prices: [west], dots: [middle, east] });
});

test.each([
  { case: 'alone', reach: 22 },
  { case: 'near another dot', dots: [at(20, 5)], reach: 10 },
  { case: 'near a price', prices: [at(0, 50)], reach: 16 },
  { case: 'under the chosen price', prices: [at(0, 20)], reach: 0 },
])('a dot $case is hit within $reach points', ({ prices = [], dots = [], reach }) => {
  const dot = at(0, 0);
  expect(reachOf(dot, { prices, dots: [dot, ...dots] })).toBe(reach);
});

test.each([
  { case: 'alone', others: [], steps: 0 },
  { case: 'that can be hit', others: [at(8, 0)], steps: 0 },
  { case: 'under another', others: [at(7, 0)], steps: 3 },
  { case: 'in a heap, by its farthest', others: [at(0, 0.1), at(-1, 0), at(2, 0)], steps: 5 },
])('a dot $case needs the map $steps steps closer', ({ others, steps }) => {
  const dot = at(0, 0);
  expect(stepsToUnfold(dot, [dot, ...others])).toBe(steps);
});
