import type { ChartPoint } from './types';

export const CHART_HEIGHT = 300;
export const MARGINS = { left: 10, right: 65, top: 50, bottom: 0 };

/** The room that a label of the time axis needs. */
const TICK_ROOM = 56;

export interface Place {
  x: number;
  y: number;
  datum: ChartPoint;
}

export interface LineLayout {
  width: number;
  places: Place[];
  ticks: { x: number; time: number }[];
  /** The ticks of the value axis. */
  levels: { y: number; value: number }[];
  zero: number;
}

/** The positions of the points, which must be sorted by time. As many get a date as there is room for. */
export function layOutLine(
  points: readonly ChartPoint[],
  maxValue: number,
  width: number,
  now: number,
): LineLayout {
  const [first, last] = [points[0]?.x ?? now, points.at(-1)?.x ?? now];
  const across = width - MARGINS.left - MARGINS.right;
  const xOf = (time: number) =>
    MARGINS.left + across * (last > first ? (time - first) / (last - first) : 0.5);

  const least = Math.min(0, ...points.map(({ y }) => y));
  const bottom = CHART_HEIGHT - MARGINS.bottom;
  const yOf = (value: number) =>
    bottom - ((bottom - MARGINS.top) * (value - least)) / (maxValue - least || 1);

  const ticks = [{ x: xOf(first), time: first }];
  for (const { x: time } of points) {
    if (xOf(time) - ticks.at(-1)!.x >= TICK_ROOM) ticks.push({ x: xOf(time), time });
  }
  return {
    width,
    places: points.map((datum) => ({ x: xOf(datum.x), y: yOf(datum.y), datum })),
    ticks,
    levels: [0, maxValue].map((value) => ({ y: yOf(value), value })),
    zero: yOf(0),
  };
}

export const nearestPlace = (places: readonly Place[], x: number) =>
  places.reduce<Place | undefined>(
    (best, place) => (best && Math.abs(best.x - x) <= Math.abs(place.x - x) ? best : place),
    undefined,
  );
