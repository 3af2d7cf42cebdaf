/*
 * Paints the indoor scenes, each from back to front, in units of a canvas 160 wide and 120 high. A
 * scene takes its colours from the dice, lays down the walls or another full background, and then
 * adds furniture that hides what lies behind it, so the order of calls matters. The index module
 * collects all exports here as scenes and numbers them by sorted name. Helpers therefore stay
 * unexported, and adding or renaming a scene changes which picture an id shows.
 */
import type { Dice } from '../random';
import type { Canvas } from './canvas';
import { CLOTHS, DARK, GLASS, GOLD, LEAF, type Scene, STEEL, times, WHITE } from './parts';

/**
 * Covers the whole canvas, so a scene must call it before it draws anything else. The floor starts
 * at 92, and the skirting board is painted over the foot of the wall.
 */
const walls = (c: Canvas, dice: Dice) => {
  c.box(dice.pick(['efe9df', 'e6ecea', 'f1e6dc', 'e7e9f0', 'eeeedf']), 0, 0, 160, 92);
  c.box(dice.pick(['c9a57a', 'b78d63', 'd6bd9a', 'a9988a']), 0, 92, 160, 28);
  c.box(WHITE, 0, 89.5, 160, 2.5);
};

const aWindow = (c: Canvas, x: number, width: number) => {
  c.box(WHITE, x, 24, width, 48);
  c.box(GLASS, x + 2, 26, width - 4, 44);
  const house = (width - 4) / 5;
  // The skyline heights come from a remainder, not from the dice: the tops drop by 0, 7, 14, 5 and
  // 12. Height shrinks by the same amount, so each house ends at 70, the lower edge of the glass.
  // The extra 0.1 overlaps the neighbour to hide a seam between smooth edges.
  times(5, (at) => c.box(STEEL, x + 2 + at * house, 46 + ((at * 7) % 16), house + 0.1, 24 - ((at * 7) % 16)));
  c.box(WHITE, x + width / 2 - 0.8, 24, 1.6, 48);
};

/**
 * Needs more room than the window: the rod reaches 11 units past each side. The curtains overlap
 * the frame by 2, so they must come after it.
 */
const curtained = (c: Canvas, x: number, width: number) => {
  aWindow(c, x, width);
  for (const left of [x - 8, x + width - 2]) c.box('dccfb8', left, 21, 10, 62);
  c.box(DARK, x - 11, 20, width + 22, 1.6);
};

const plant = (c: Canvas, x: number) => {
  c.oval(LEAF, x - 3.5, 76, 3, 10);
  c.oval('6b9168', x + 3, 73, 3.2, 13);
  // The pot starts at 84 and the leaves end at 86, so drawing it last hides their lower ends.
  c.shape(WHITE, [x - 6, 84, x + 6, 84, x + 4.5, 98, x - 4.5, 98]);
};

const paintings = (c: Canvas, x: number) => {
  c.box(WHITE, x, 30, 18, 23);
  c.oval(GOLD, x + 9, 41.5, 5.5);
  c.box(WHITE, x + 22, 35, 18, 18);
  c.shape(LEAF, [x + 31, 38.5, x + 37, 50, x + 25, 50]);
};

/**
 * `height` is the length of the legs, not of the whole table. They start 1 below `y`, so a table
 * at 88 with legs of 15 stands on 104.
 */
const table = (c: Canvas, x: number, y: number, width: number, height: number) => {
  c.box(DARK, x, y, width, 2.6, 1.2);
  for (const leg of [x + 3, x + width - 4.4]) c.box(DARK, leg, y + 1, 1.4, height);
};

const lamp = (c: Canvas, x: number) => {
  c.box(DARK, x - 0.3, 0, 0.6, 22);
  c.shape(GOLD, [x - 3, 21, x + 3, 21, x + 8, 29, x - 8, 29]);
};

export const living: Scene = (c, dice) => {
  const [cloth, dark, light] = dice.pick(CLOTHS);
  walls(c, dice);
  curtained(c, 92, 46);
  paintings(c, 25);
  // The legs come before the sofa, whose body ends at 97 and leaves only their last 4 units in
  // view.
  for (const leg of [18, 68]) c.box(DARK, leg, 95, 2.4, 6);
  c.box(cloth, 16, 64, 58, 22, 4);
  c.box(dark, 11, 75, 68, 22, 4);
  for (const left of [19, 46]) c.box(light, left, 79, 25, 8, 2.5);
  c.shape(GOLD, [20, 69, 32, 67, 34, 79, 22, 81]);
  table(c, 90, 88, 28, 15);
  plant(c, 148);
};

export const bedroom: Scene = (c, dice) => {
  const [cloth, dark] = dice.pick(CLOTHS);
  walls(c, dice);
  curtained(c, 14, 28);
  paintings(c, 76);
  c.box('a07d5a', 66, 60, 60, 30, 3);
  for (const left of [72, 98]) c.box(WHITE, left, 68, 22, 11, 4);
  c.shape('f7f5f0', [66, 77, 126, 77, 133, 92, 59, 92]);
  // The cover starts 5 units below the sheet's top edge, which leaves a strip of sheet showing,
  // and widens downwards along nearly the same slant.
  c.shape(cloth, [63.5, 82, 128.5, 82, 134, 93, 58, 93]);
  c.box(dark, 58, 92, 76, 12, 2);
  c.box('a07d5a', 137, 78, 16, 18, 1);
  c.oval(GOLD, 145, 85, 1);
  c.box(DARK, 144.4, 68, 1.2, 10);
  c.shape(GOLD, [141.5, 59, 148.5, 59, 151.5, 69, 138.5, 69]);
};

export const kitchen: Scene = (c, dice) => {
  const [front] = dice.pick(CLOTHS);
  walls(c, dice);
  // The gap between the second and third cupboard, 58.6 to 84, is kept for the hood above and the
  // oven below. The lower cupboards use the same positions, so change both lists together.
  for (const left of [10, 34.6, 84]) c.box(WHITE, left, 22, 24, 25);
  c.shape(STEEL, [67.5, 22, 75, 22, 75, 35, 82, 45, 60.5, 45, 67.5, 35]);
  for (const left of [10, 34.6, 84]) c.box(front, left, 68, 24, 28);
  c.box(DARK, 59.2, 68, 24.2, 28);
  c.box(GLASS, 63, 76, 16.6, 13);
  c.box(DARK, 8, 65, 102, 3);
  c.box(GOLD, 65, 58, 12, 7, 1);
  c.shape(GOLD, [90, 60, 102, 60, 99, 65, 93, 65]);
  c.box(DARK, 28, 53, 1.6, 12, 0.8);
  c.box(DARK, 28, 53, 8, 1.6, 0.8);
  c.box(DARK, 34.4, 53, 1.6, 5, 0.8);
  c.box(WHITE, 117, 26, 31, 70, 1.5);
  c.box(STEEL, 117, 52, 31, 0.9);
  for (const top of [39, 56]) c.box(STEEL, 120, top, 1.5, 10, 0.7);
};

export const bathroom: Scene = (c, dice) => {
  c.box(dice.pick(['d5e6ea', 'e4ddd2', 'dbe5d8']), 0, 0, 160, 94);
  // This room has its own tiled background instead of `walls`. Tile lines run every 15 units in
  // both directions, and the floor then covers everything from 94 down.
  times(11, (at) => c.box('f3f6f6', at * 15 + 4, 0, 0.5, 94));
  times(6, (at) => c.box('f3f6f6', 0, at * 15 + 4, 160, 0.5));
  c.box('9aa5ad', 0, 94, 160, 26);
  c.box('8a949c', 22, 26, 1.6, 46);
  c.box('8a949c', 22, 26, 14, 1.6, 0.8);
  c.shape('8a949c', [33, 27, 37, 27, 41, 32, 29, 32]);
  c.box(WHITE, 14, 70, 72, 30, 11);
  c.box('f1f3f4', 10, 69, 80, 6, 3);
  c.box(dice.pick(CLOTHS)[0], 60, 68.5, 14, 19, 1.5);
  c.oval(WHITE, 124, 40, 16);
  // A smaller oval on top of the white one leaves a frame 2 units wide.
  c.oval(GLASS, 124, 40, 14);
  c.line(WHITE, 1.2, 117, 42, 126, 32);
  c.box('8a949c', 123.2, 60, 1.6, 7);
  c.box('b78d63', 106, 72, 36, 26, 1);
  c.box(WHITE, 104, 66, 40, 7, 2.5);
  c.box(DARK, 118, 79, 12, 1.2, 0.6);
};

export const dining: Scene = (c, dice) => {
  const [cloth] = dice.pick(CLOTHS);
  walls(c, dice);
  curtained(c, 48, 64);
  lamp(c, 80);
  table(c, 52, 77, 56, 25);
  c.oval(LEAF, 80, 64, 5);
  c.box(WHITE, 77, 67, 6, 10, 2);
  // The backrest is on the outer side of each chair: at the seat's left edge for the left one, and
  // at 126, near the right end of the seat, for the other.
  for (const [seat, back] of [
    [31, 31],
    [112, 126],
  ] as const) {
    // A narrow table serves as the chair's frame and legs; the cushion then covers its top.
    table(c, seat - 1, 87, 19, 15);
    c.box(cloth, back, 66, 3.4, 22, 1.6);
    c.box(cloth, seat, 84, 17, 4, 1.6);
  }
  plant(c, 148);
};

export const office: Scene = (c, dice) => {
  const [cloth] = dice.pick(CLOTHS);
  walls(c, dice);
  times(3, (at) => aWindow(c, 8 + at * 49, 46));
  for (const left of [16, 88]) {
    table(c, left, 78, 56, 24);
    c.box('3c4450', left + 24, 61, 22, 14, 1);
    c.box(STEEL, left + 25.2, 62.2, 19.6, 11.6);
    c.box('3c4450', left + 33.5, 74, 3, 4);
    c.box('3c4450', left + 15, 90, 2, 14);
    c.box('3c4450', left + 8, 103, 16, 1.8, 0.9);
    // The chair's back comes last because it stands in front of the desk.
    c.box(cloth, left + 8, 72, 16, 21, 4);
  }
};

export const workshop: Scene = (c, dice) => {
  const [paint, dark] = dice.pick(CLOTHS);
  c.box('d9d8d3', 0, 0, 160, 90);
  c.box('a3a5a6', 0, 90, 160, 30);
  c.box('fff6d6', 56, 16, 48, 2.5, 1.2);
  for (const left of [116, 148]) c.box(DARK, left, 32, 1.6, 62);
  times(3, (at) => {
    c.box(DARK, 116, 48 + at * 19, 33, 1.6);
    // Each box is 10 high and starts 10 above its shelf, so it rests on it: 38 and 48 for the
    // first. The colour list needs one entry per shelf.
    c.box([GOLD, STEEL, 'b9715a'][at]!, 120 + at * 5, 38 + at * 19, 14, 10, 0.8);
  });
  c.shape(paint, [35, 52, 81, 52, 91, 73, 25, 73]);
  c.shape(GLASS, [38, 55, 78, 55, 85, 70, 31, 70]);
  for (const left of [24, 80]) c.box('33373c', left, 88, 12, 14, 2.5);
  // The body hides the wheels down to 94; they show from there to 102.
  c.box(paint, 19, 70, 78, 24, 6);
  c.box(dark, 43, 79, 30, 8, 2);
  for (const x of [31, 85]) c.oval('fff6d6', x, 80, 5, 3.6);
};

export const plan: Scene = (c, dice) => {
  const [wall, hall] = [dice.number(74, 90), dice.number(66, 74)];
  // Takes the right and bottom edges, not a size, and leaves 1 unit free on each side. Rooms that
  // share an edge at 80 end at 79 and start at 81, so the dark slab below shows as a wall 2 units
  // thick.
  const room = (color: string, x: number, y: number, right: number, bottom: number) =>
    c.box(color, x + 1, y + 1, right - x - 2, bottom - y - 2);
  c.box(WHITE, 0, 0, 160, 120);
  c.box('3c4450', 23, 17, 114, 86);
  room('f6efe2', 25, 19, wall, hall);
  room('f6efe2', wall, 19, 135, hall);
  room('eaf0e6', 25, hall, 62, 101);
  room('f3f3f3', 62, hall, 108, 101);
  room('e2eef5', 108, hall, 135, 101);
  for (const x of [36, 100]) c.box(GLASS, x, 17, 22, 3);
  // Doors are gaps painted over the wall, slightly thicker than it. They span 64 to 72 and 96 to
  // 104, clear of the dividing wall, which lies between 74 and 90.
  for (const x of [64, 96]) c.box('f3f3f3', x, hall - 1.2, 8, 2.4);
  for (const x of [60.8, 106.8]) c.box('f3f3f3', x, 80, 2.4, 9);
  c.box(GOLD, 79, 100, 12, 3);
  c.box(STEEL, 26, 32, 26, 20, 1.5);
  for (const y of [34, 43]) c.box(WHITE, 28, y, 5, 7, 1);
  c.box(STEEL, 123, 28, 10, 28, 2);
  c.oval('d6bd9a', 112, 42, 5);
  c.box('c3ccbf', 26, 92, 35, 8);
  for (const x of [32, 38]) c.oval('3c4450', x, 96, 2);
  c.box(WHITE, 111, 90, 21, 8.5, 4);
};
