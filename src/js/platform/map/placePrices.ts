/** A point on the map's plane, in points of the screen, and how wide its price is. */
export interface Spot {
  x: number;
  y: number;
  width: number;
}

/** A price stands above its point, by the height of its tip. */
const TIP = 6;
const HEIGHT = 28;
const GAP = 4;
/** How far from its middle a dot takes a press: half of what a finger needs. */
const REACH = 22;
/** How far from a pressed dot those that lay on it may come. */
const UNFOLDED = 100;

const areApart = (one: Spot, other: Spot) =>
  Math.abs(one.x - other.x) >= (one.width + other.width) / 2 + GAP ||
  Math.abs(one.y - other.y) >= HEIGHT + TIP + GAP;

// Distances are sides of squares, as are the grounds that a finger hits.
const between = (one: Spot, other: Spot) => Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y));

/** From a point to the price of another; negative beneath it. */
const toPrice = (point: Spot, { x, y, width }: Spot) =>
  Math.max(Math.abs(point.x - x) - width / 2, Math.abs(point.y - (y - TIP - HEIGHT / 2)) - HEIGHT / 2);

/**
 * Which of them are shown as prices and which as dots: no price covers another or the point of another. The northern
 * ones come first, whatever the order of the answer. The chosen one is always a price, and takes away only those that
 * it covers.
 */
export function placePrices<S extends Spot>(spots: readonly S[], chosen?: S): { prices: S[]; dots: S[] } {
  const free: S[] = [];
  for (const spot of [...spots].sort((one, other) => one.y - other.y || one.x - other.x)) {
    const isFree =
      free.every((other) => areApart(spot, other)) &&
      spots.every((other) => other === spot || toPrice(other, spot) >= GAP);
    if (isFree) free.push(spot);
  }
  const prices = chosen ? [...free.filter((spot) => areApart(spot, chosen)), chosen] : free;
  const arePrices = new Set(prices);
  return { prices, dots: spots.filter((spot) => !arePrices.has(spot)) };
}

/** How far around a dot a touch means neither a price nor another dot; 0 beneath the chosen price. */
export function reachOf(dot: Spot, { prices, dots }: ReturnType<typeof placePrices>): number {
  let reach = REACH;
  for (const price of prices) reach = Math.min(reach, toPrice(dot, price));
  for (const other of dots) if (other !== dot) reach = Math.min(reach, between(dot, other) / 2);
  return Math.max(reach, 0);
}

/** By how many steps the map has to come closer until the dots that lie on this one can be told apart. */
export function stepsToUnfold(dot: Spot, dots: readonly Spot[]): number {
  const heap = dots.map((other) => between(dot, other)).filter((away) => away < 2 * GAP);
  const farthest = Math.max(...heap);
  return farthest > 0 ? Math.floor(Math.log2(UNFOLDED / farthest)) : 0;
}
