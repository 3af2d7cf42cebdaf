/** A point of the map in pixels of the screen, and the width of its price. */
export interface Spot {
  x: number;
  y: number;
  width: number;
}

/** The height of the tip with which a price points at its place. */
const TIP = 6;
const HEIGHT = 28;
const GAP = 4;
/** How far from its centre a dot can be pressed: half the size that a finger needs. */
const REACH = 22;
/** The greatest distance between overlapping dots after the map has zoomed in on them. */
const UNFOLDED = 100;

const areApart = (one: Spot, other: Spot) =>
  Math.abs(one.x - other.x) >= (one.width + other.width) / 2 + GAP ||
  Math.abs(one.y - other.y) >= HEIGHT + TIP + GAP;

// The larger of the two differences counts, since the areas for touches are squares.
const between = (one: Spot, other: Spot) => Math.max(Math.abs(one.x - other.x), Math.abs(one.y - other.y));

/** The distance from a point to the price of another one; negative beneath the price. */
const toPrice = (point: Spot, { x, y, width }: Spot) =>
  Math.max(Math.abs(point.x - x) - width / 2, Math.abs(point.y - (y - TIP - HEIGHT / 2)) - HEIGHT / 2);

/**
 * Which spots are shown as prices and which as dots: no price covers another price or another spot. The
 * northern ones come first, whatever their order in the answer. The chosen one is always a price, and only
 * the prices that it covers become dots.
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

/** How far from its centre a dot can be pressed without hitting another pin; 0 beneath the chosen price. */
export function reachOf(dot: Spot, { prices, dots }: ReturnType<typeof placePrices>): number {
  let reach = REACH;
  for (const price of prices) reach = Math.min(reach, toPrice(dot, price));
  for (const other of dots) if (other !== dot) reach = Math.min(reach, between(dot, other) / 2);
  return Math.max(reach, 0);
}

/** By how many steps the map must zoom in until the dots on top of this one lie apart. */
export function stepsToUnfold(dot: Spot, dots: readonly Spot[]): number {
  const heap = dots.map((other) => between(dot, other)).filter((away) => away < 2 * GAP);
  const farthest = Math.max(...heap);
  return farthest > 0 ? Math.floor(Math.log2(UNFOLDED / farthest)) : 0;
}
