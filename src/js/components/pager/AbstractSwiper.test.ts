/** @jest-environment node */
import { AbstractSwiper } from './AbstractSwiper';

const moves = {
  next: (pager: AbstractSwiper) => pager.nextPage(),
  back: (pager: AbstractSwiper) => pager.prevPage(),
  'to 7': (pager: AbstractSwiper) => pager.toPage(7),
  'set 7': (pager: AbstractSwiper) => pager.setCurrentPage(7),
  'set -3': (pager: AbstractSwiper) => pager.setCurrentPage(-3),
};

test.each([
  [0, 0, false, 'next', 0],
  [0, 0, true, 'back', 0],
  [0, 0, false, 'to 7', 0],
  [3, 1, false, 'next', 2],
  [3, 2, false, 'next', 2],
  [3, 2, true, 'next', 0],
  [3, 0, false, 'back', 0],
  [3, 0, true, 'back', 2],
  [3, 0, false, 'to 7', 2],
  [3, 0, false, 'set 7', 7],
  [3, 1, false, 'set -3', 0],
] as const)('%i pages, on %i, looped %s: %s leads to %i', (dataLength, currentPage, isLooped, move, page) => {
  const pager = new AbstractSwiper({ dataLength, currentPage, isLooped });
  moves[move](pager);
  expect(pager.currentPage).toBe(page);
});
