/** @jest-environment node */
import { ChartHold } from './ChartHold';
import { layOutLine, nearestPlace } from './lineLayout';
import { ringSlices } from './RingDrawing';

describe('a ring', () => {
  const slicesOf = (...sizes: number[]) =>
    ringSlices({
      data: sizes.map((y, index) => ({ x: `${index}`, y, color: 'red' })),
      outerRadius: 44,
      innerRadius: 32,
      padAngle: 0,
    });

  test('runs clockwise from the top in the order given', () => {
    const [quarter, rest] = slicesOf(1, 3);
    expect(quarter!.path).toMatch(/^M0,-44A44,44,0,0,1,44,0L32,0/);
    expect(rest!.path).toMatch(/^M44,0A44,44,0,1,1,0,-44/);
  });

  test('gives no angle to what is not above 0', () => {
    expect(slicesOf(0, 0)).toEqual([]);
    expect(slicesOf(12, -2)).toEqual(slicesOf(1).map((whole) => ({ ...whole, y: 12 })));
  });
});

describe('a line', () => {
  const layOut = (points: number[][], maxValue: number) =>
    layOutLine(
      points.map(([x = 0, y = 0]) => ({ x, y, x_tooltip_label: '', y_tooltip_label: '' })),
      maxValue,
      375,
      7,
    );

  test.each([
    [
      'by time, not by count',
      [
        [0, 0],
        [1, 50],
        [10, 100],
      ],
      100,
      [
        [10, 300],
        [40, 175],
        [310, 50],
      ],
      [0, 10],
    ],
    ['a single point', [[5, 100]], 100, [[160, 50]], [5]],
    [
      'zeros',
      [
        [0, 0],
        [2, 0],
      ],
      0,
      [
        [10, 300],
        [310, 300],
      ],
      [0, 2],
    ],
    [
      'a loss',
      [
        [0, -100],
        [2, 100],
      ],
      100,
      [
        [10, 300],
        [310, 50],
      ],
      [0, 2],
    ],
    ['nothing', [], 0, [], [7]],
  ])('places %s', (_, points, maxValue, places, ticks) => {
    const layout = layOut(points, maxValue);
    expect(layout.places.map(({ x, y }) => [x, y])).toEqual(places);
    expect(layout.ticks.map(({ time }) => time)).toEqual(ticks);
  });

  test('a finger finds the point nearest in time', () => {
    const { places } = layOut(
      [
        [0, 0],
        [1, 50],
        [10, 100],
      ],
      100,
    );
    expect([0, 174, 176].map((x) => nearestPlace(places, x)?.datum.x)).toEqual([0, 1, 10]);
  });
});

test.each([
  ['stays, then lifts', ['activate', 100, 'deactivate', 100], [true, false]],
  ['passes over it', ['activate', 60, 'deactivate', 200], []],
  ['comes back at once', ['activate', 100, 'deactivate', 50, 'activate', 200], [true, true]],
  ['is on it when the chart goes', ['activate', 100, 'dispose'], [true, false]],
  ['has only just come when the chart goes', ['activate', 50, 'dispose', 200], []],
] as const)('the hold of a finger that %s', (_, steps, expected) => {
  jest.useFakeTimers();
  const told: boolean[] = [];
  const hold = new ChartHold({
    onDebouncedActivated: () => told.push(true),
    onDebouncedDeactivated: () => told.push(false),
  });
  for (const step of steps) typeof step === 'number' ? jest.advanceTimersByTime(step) : hold[step]();
  jest.useRealTimers();
  expect(told).toEqual(expected);
});
