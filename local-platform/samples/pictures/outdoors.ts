/*
 * Paints the outdoor scenes on the same canvas of 160 by 120 units, from the sky forwards. `sky`
 * fills the whole canvas and so comes first in each scene; buildings, paths and trees then cover
 * what is behind them. The dice vary colours, clouds and some sizes, and each draw affects the
 * later ones, so reordering the calls can change existing pictures. Exports become scenes in the
 * index module, which is why the helpers are private.
 */
import type { Dice } from '../random';
import type { Canvas } from './canvas';
import { CLOTHS, DARK, GLASS, GOLD, LEAF, type Scene, SKIES, STEEL, times, WHITE } from './parts';

const WALLS = ['d9b382', 'c98a6b', 'c9c1b6', 'e0c9a6', 'a9b4c0'];
const PANE = '4f6f94';
const GRASS = '9dbb84';
const ASPHALT = 'a9adb2';

const sky = (c: Canvas, dice: Dice, ground: string, horizon = 94) => {
  c.box(dice.pick(SKIES), 0, 0, 160, horizon);
  // The two ranges keep the clouds apart and inside the picture: the right one ends at 159 at
  // most.
  for (const x of [dice.number(4, 30), dice.number(110, 135)]) {
    const y = dice.number(18, 30);
    c.box(WHITE, x, y, 24, 6, 3);
    c.oval(WHITE, x + 10, y + 0.5, 5.5, 4.5);
  }
  c.box(ground, 0, horizon, 160, 120 - horizon);
};

const tree = (c: Canvas, x: number, foot: number, size: number) => {
  // `size` is half the width of the crown. With size 10 and foot 102 the trunk spans 88 to 102,
  // and the crown, painted next, reaches down to 94.5 and hides its top.
  c.box(DARK, x - size / 10, foot - size * 1.4, size / 5, size * 1.4);
  c.oval('6b9168', x, foot - size * 1.9, size, size * 1.15);
  c.oval(LEAF, x - size * 0.3, foot - size * 2.1, size * 0.6, size * 0.7);
};

const fir = (c: Canvas, x: number, foot: number, size: number) =>
  times(3, (at) => {
    // Three triangles from the lowest up, each narrower. The last starts at 0.54 of the size and
    // rises 0.46 more, so the tree is exactly `size` high.
    const [y, half] = [foot - at * size * 0.27, size * (0.3 - at * 0.06)];
    c.shape('5d8264', [x - half, y, x + half, y, x, y - size * 0.46]);
  });

const fence = (c: Canvas, from: number, count: number, y: number) => {
  c.box('f3ede2', from, y + 3, count * 5 - 2, 1.2);
  times(count, (at) => c.box(WHITE, from + at * 5, y, 2.6, 11, 1));
};

/** A block of flats on the horizon with some lit windows. */
const storeys = (c: Canvas, dice: Dice, x: number, columns: number, rows: number, cell: number) => {
  // The spare half cell gives equal margins: with 7 columns of 12 the wall is 90 wide, with 5.4
  // free on both sides of the windows. Extra rows grow upwards, so the lowest windows stay at the
  // same height.
  const [width, top] = [(columns + 0.5) * cell, 94 - (rows + 0.6) * cell];
  c.box(dice.pick(WALLS), x, top, width, 96 - top);
  c.box(DARK, x - 1.5, top - 2, width + 3, 2.4);
  times(columns * rows, (at) => {
    // One counter walks the windows row by row: with 7 columns, number 9 is column 2 of row 1,
    // both from 0.
    const [left, y] = [x + ((at % columns) + 0.45) * cell, top + (Math.floor(at / columns) + 0.5) * cell];
    c.box(dice.chance(0.15) ? 'fff3cf' : PANE, left, y, cell * 0.6, cell * 0.6);
  });
};

export const block: Scene = (c, dice) => {
  sky(c, dice, GRASS);
  c.box(STEEL, 126, 46, 30, 48);
  c.box(STEEL, 4, 58, 24, 36);
  storeys(c, dice, 35, 7, dice.number(4, 5), 12);
  // The door must follow the block, as it covers the middle window of the lowest row.
  c.box(DARK, 75, 81, 10, 15);
  c.box(WHITE, 72, 79, 16, 2);
  c.shape('dcd6c8', [74, 96, 86, 96, 94, 120, 66, 120]);
  tree(c, 20, 102, 10);
  tree(c, 142, 104, 11);
};

export const towers: Scene = (c, dice) => {
  sky(c, dice, GRASS);
  // Each tower is 38.5 wide at steps of 46, which leaves gaps of 7.5.
  times(3, (at) => storeys(c, dice, 14 + at * 46, 5, dice.number(7, 10), 7));
  c.box('dcd6c8', 0, 104, 160, 6);
  times(4, (at) => tree(c, 10 + at * 46.5, 102, 5.5));
};

export const cottage: Scene = (c, dice) => {
  const [, roof] = dice.pick(CLOTHS);
  sky(c, dice, GRASS, 88);
  fir(c, 18, 90, 52);
  c.box(DARK, 96, 30, 7, 18);
  c.shape(dice.pick(WALLS), [44, 58, 80, 30, 116, 58, 116, 96, 44, 96]);
  // The outline runs along the outer edge and back along the inner one, so the roof is a band that
  // overhangs the wall by 9 on each side.
  c.shape(roof, [35, 61, 80, 24, 125, 61, 118, 63, 80, 32, 42, 63]);
  c.oval(WHITE, 80, 50, 6);
  c.oval(PANE, 80, 50, 4.6);
  for (const left of [51, 93]) {
    c.box(WHITE, left, 67, 16, 17);
    for (const pane of [1.4, 8.6]) c.box(PANE, left + pane, 68.4, 6, 14.2);
  }
  c.box(DARK, 74, 70, 12, 26);
  c.shape('dcd6c8', [74, 96, 86, 96, 96, 120, 68, 120]);
  tree(c, 141, 95, 12);
  fence(c, 0, 13, 96);
  // The first fence ends at 63 and this one starts at 98, which leaves the path open.
  fence(c, 98, 13, 96);
};

export const land: Scene = (c, dice) => {
  sky(c, dice, dice.pick([GRASS, 'b3c486']), 62);
  c.oval(GOLD, dice.number(55, 95), 26, 6);
  times(15, (at) => fir(c, at * 11 + dice.number(0, 5), 64, dice.number(16, 28)));
  c.shape('c2d6a0', [46, 70, 116, 70, 142, 100, 20, 100]);
  // The first corner is repeated at the end, so that the fourth rope, from 20, 100 to 46, 70,
  // closes the plot.
  const pegs = [46, 70, 116, 70, 142, 100, 20, 100, 46, 70];
  times(4, (at) => {
    const [x, y, nextX, nextY] = pegs.slice(at * 2) as [number, number, number, number];
    c.line(WHITE, 0.6, x, y - 4, nextX, nextY - 4);
    c.box(DARK, x - 0.8, y - 7, 1.6, 7);
  });
  tree(c, dice.number(8, 18), 84, 8);
  c.shape('d8c7a3', [0, 108, 160, 104, 160, 114, 0, 120]);
};

export const garages: Scene = (c, dice) => {
  sky(c, dice, ASPHALT);
  // The tree stands behind the garages: the wall painted next hides its foot, and only the crown
  // rises above the roof.
  tree(c, dice.number(50, 110), 66, 12);
  c.box(dice.pick(WALLS), 6, 48, 148, 48);
  c.box(DARK, 3, 44, 154, 4.5);
  times(3, (at) => {
    const [paint, dark] = dice.pick(CLOTHS);
    const left = 13 + at * 47;
    c.box(paint, left, 59, 40, 37);
    times(5, (slat) => c.box(dark, left, 64.5 + slat * 6, 40, 0.7));
    c.box(WHITE, left + 16, 90, 8, 1.4, 0.7);
    c.oval('fff3cf', left + 20, 54, 2, 1.4);
  });
};

export const shop: Scene = (c, dice) => {
  const [awning, dark] = dice.pick(CLOTHS);
  sky(c, dice, ASPHALT, 98);
  c.box(dice.pick(WALLS), 14, 0, 132, 99);
  times(6, (at) => c.box(PANE, 23 + at * 20.4, 10, 12, 16));
  c.box(dark, 50, 33, 60, 10, 1.5);
  times(5, (at) => c.box(WHITE, 58 + at * 9.4, 36, 6.4, 4, 1));
  c.box(DARK, 22, 52, 116, 47);
  for (const left of [24, 94]) {
    c.box(GLASS, left, 54, 42, 37);
    c.line(WHITE, 1.4, left + 8, 84, left + 22, 68);
  }
  c.box(GLASS, 70, 54, 20, 43);
  c.box(DARK, 86, 76, 1.2, 8);
  // Stripes alternate in colour. The bar drawn next covers 45 to 49, which hides their rounded
  // upper corners and leaves only the scalloped lower edge.
  times(12, (at) => c.box(at % 2 ? WHITE : awning, 20 + at * 10, 46, 10, 15, 3));
  c.box(dark, 19, 45, 122, 4);
  c.box('d3d3d0', 0, 99, 160, 8);
  tree(c, 152, 103, 8);
};
