/** @jest-environment node */
import { Canvas } from './canvas';

/** The red values of a canvas with four by one pixels. Each pixel is 40 units wide. */
const reds = (draw: (canvas: Canvas) => void, isMirrored = false) => {
  // With 160 units across four pixels, one pixel is 40 units in both directions, so a height of 20
  // covers half of the only row.
  const canvas = new Canvas(4, 1, isMirrored);
  draw(canvas);
  return [...canvas.points].filter((_, at) => at % 3 === 0);
};

// For the edge case, the box runs from 20 to 90: it covers half of the first pixel, all of the
// second and a quarter of the third, so 200 becomes 100, 200 and 50.
test.each([
  { case: 'whole points', x: 40, width: 80, height: 40, expected: [0, 200, 200, 0] },
  { case: 'an edge through a point', x: 20, width: 70, height: 40, expected: [100, 200, 50, 0] },
  { case: 'half a row', x: 0, width: 40, height: 20, expected: [100, 0, 0, 0] },
  { case: 'beyond both sides', x: -50, width: 300, height: 90, expected: [200, 200, 200, 200] },
  { case: 'mirrored', x: 0, width: 60, height: 40, isMirrored: true, expected: [0, 0, 100, 200] },
])(
  'a point takes as much colour as a shape covers of it: $case',
  ({ x, width, height, isMirrored, expected }) => {
    expect(reds((canvas) => canvas.box('c80000', x, 0, width, height), isMirrored)).toEqual(expected);
  },
);
