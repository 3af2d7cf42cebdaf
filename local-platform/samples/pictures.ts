/*
 * Turns a picture number into a PNG by painting palette indexes into a byte array and handing that
 * array with its colours to `png`. `picture` chooses the size and one of four painters from the
 * number alone. The painter fills the canvas from back to front and returns the palette, whose
 * order must match the indexes it has just used. No randomness is involved: positions and colours
 * come from remainders of the number, and portraits also look up the employee's gender.
 */
import { png } from '../engine/png';
import { EMPLOYEES } from './people';

/** Every number below this is a picture that is drawn when it is first asked for. */
export const PICTURES = 1000;
/** From here on they are portraits. */
export const PORTRAITS = 600;

const SKIES = ['bfdcf2', 'dfe9f1', 'f6dfc8', 'cfe6dc', 'd9d6ee'];
const WALLS = ['b86a4b', 'd9b382', '8d99a8', 'c9c1b6', 'a3b18a', '6d7f91', 'e0c9a6'];
const SHIRTS = ['3f5f8a', '7a4b5f', '4c7a5b', '5a5a66', '9a6b3f'];
const HAIR = ['2f2522', '5b3b26', '8f6a3f', 'c9a25f', '7a3f2a'];

const pick = (list: readonly string[], seed: number) => list[seed % list.length]!;

/** Draws with colours 0, 1, 2 … of its palette, in hundredths of the width and height. */
class Canvas {
  readonly points: Uint8Array;
  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    // One byte per pixel, holding a palette index. New arrays are zeroed, so whatever is not
    // painted shows colour 0.
    this.points = new Uint8Array(width * height);
  }
  box(color: number, left: number, top: number, right: number, bottom: number) {
    const [x1, x2] = [Math.round((left * this.width) / 100), Math.round((right * this.width) / 100)];
    // Right and bottom edges are exclusive. Nothing clips the sides: a right edge above 100 would
    // spill into the next row, so callers must stay within 0 to 100.
    for (let y = Math.round((top * this.height) / 100); y < Math.round((bottom * this.height) / 100); y++) {
      this.points.fill(color, y * this.width + x1, y * this.width + x2);
    }
  }
  disc(color: number, x: number, y: number, radiusX: number, radiusY: number) {
    // Strips are 0.5 tall but advance by 0.25, so the overlap leaves no gaps after rounding. The
    // clamps let a disc hang over the edge.
    for (let row = Math.max(0, y - radiusY); row < Math.min(100, y + radiusY); row += 0.25) {
      const half = radiusX * Math.sqrt(Math.max(0, 1 - ((row - y) / radiusY) ** 2));
      this.box(color, Math.max(0, x - half), row, Math.min(100, x + half), Math.min(100, row + 0.5));
    }
  }
}

const house = (seed: number, canvas: Canvas) => {
  canvas.box(1, 0, 78, 100, 100);
  const [left, right, top] = [12 + (seed % 9), 86 - (seed % 7), 14 + ((seed * 7) % 30)];
  canvas.box(2, left, top, right, 88);
  canvas.box(3, left, top, right, top + 2);
  for (let y = top + 7; y < 76; y += 13) {
    // A step of 11 moves the remainder by one, so each fifth window in a row is lit. Seed 10
    // starts at x 18, y 31: 59 % 5 is 4, unlit; the next gives 70 % 5 = 0, lit.
    for (let x = left + 5; x < right - 7; x += 11)
      canvas.box((x + y + seed) % 5 < 1 ? 5 : 4, x, y, x + 6, y + 8);
  }
  canvas.box(3, 47, 78, 54, 88);
  return [pick(SKIES, seed), '7c8f6a', pick(WALLS, seed), '4a4038', '5f7f9c', 'ffe9a8'];
};

const room = (seed: number, canvas: Canvas) => {
  canvas.box(1, 0, 70, 100, 100);
  canvas.box(2, 30 + (seed % 20), 14, 62 + (seed % 20), 50);
  canvas.box(0, 45 + (seed % 20), 14, 46 + (seed % 20), 50);
  canvas.box(3, 8, 58, 52, 84);
  canvas.box(4, 8, 50, 52, 60);
  canvas.disc(5, 82, 60, 7, 12);
  canvas.box(4, 80, 70, 84, 86);
  return ['efe9df', 'b78d63', 'cfe6f5', pick(SHIRTS, seed), '6a5f55', '6f9a6a'];
};

const plan = (seed: number, canvas: Canvas) => {
  canvas.box(1, 10, 10, 90, 90);
  canvas.box(0, 12, 12, 88, 88);
  const wall = 38 + (seed % 24);
  canvas.box(1, wall, 10, wall + 1.5, 60);
  canvas.box(1, 10, 58, 90, 60);
  // Painting the background over the wall cuts the doorway, so this must follow the wall.
  canvas.box(0, wall + 10, 58, wall + 18, 60);
  canvas.box(2, 20, 20, 34, 36);
  return ['ffffff', '333333', 'd9d9d9'];
};

const portrait = (seed: number, canvas: Canvas) => {
  canvas.disc(1, 50, 104, 40, 34);
  // Number 601 is the first employee. Number 600 and those past the last employee find nobody and
  // get the short hair.
  const isWoman = EMPLOYEES[seed - PORTRAITS - 1]?.gender === 'female';
  if (isWoman) canvas.disc(3, 50, 42, 24, 30);
  else canvas.disc(3, 50, 35, 20, 19);
  canvas.disc(2, 50, 45, 18, 22);
  return [pick(SKIES, seed), pick(SHIRTS, seed), 'f0c8a8', pick(HAIR, seed * 3 + 1)];
};

/** Houses, rooms, plans and people: the same number always gives the same picture. */
export const picture = (id: number, small: boolean) => {
  const isPerson = id >= PORTRAITS;
  const [width, height] = isPerson ? [240, 240] : [640, 480];
  const canvas = new Canvas(small ? width / 4 : width, small ? height / 4 : height);
  // The plan test comes first: 9 is a plan although it divides by 3, 12 is a house and 13 a room.
  const draw = isPerson ? portrait : id % 10 === 9 ? plan : id % 3 ? room : house;
  const palette = draw(id, canvas);
  return png(canvas.width, canvas.height, canvas.points, palette);
};
