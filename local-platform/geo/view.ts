import type { Spot } from './landscapes';

export const TILE = 256;

export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export const overlap = (a: Box, b: Box) =>
  a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

/** The position on the map of the whole world, in pixels of this zoom. */
export const project = ({ lat, lng }: Spot, zoom: number) => {
  const size = TILE * 2 ** zoom;
  const sin = Math.sin((lat * Math.PI) / 180);
  return { x: ((lng + 180) / 360) * size, y: (0.5 - Math.log((1 + sin) / (1 - sin)) / (4 * Math.PI)) * size };
};

/** The area of one tile, and the conversion of places to its pixels. */
export class View {
  /** The edges of the tile, in pixels of the whole map. */
  readonly box: Box;
  readonly northWest: Spot;
  readonly southEast: Spot;

  constructor(
    readonly zoom: number,
    x: number,
    y: number,
  ) {
    this.box = { left: x * TILE, top: y * TILE, right: (x + 1) * TILE, bottom: (y + 1) * TILE };
    const corner = (column: number, row: number) => ({
      lat: (Math.atan(Math.sinh(Math.PI * (1 - (2 * row) / 2 ** zoom))) * 180) / Math.PI,
      lng: (column / 2 ** zoom) * 360 - 180,
    });
    this.northWest = corner(x, y);
    this.southEast = corner(x + 1, y + 1);
  }

  at(spot: Spot) {
    const { x, y } = project(spot, this.zoom);
    return { x: Math.round((x - this.box.left) * 10) / 10, y: Math.round((y - this.box.top) * 10) / 10 };
  }

  /** Converts a length in kilometres to pixels, but returns no less than `least`. */
  width(kilometres: number, least: number) {
    return Math.max(least, (kilometres * TILE) / ((this.northWest.lat - this.southEast.lat) * 111));
  }

  /** The SVG path of a line. An empty one if the line is farther from the tile than `margin` pixels. */
  path(spots: readonly Spot[], margin = 0) {
    const points = spots.map((spot) => this.at(spot));
    const isBeside = (['x', 'y'] as const).some(
      (axis) =>
        points.every((point) => point[axis] < -margin) ||
        points.every((point) => point[axis] > TILE + margin),
    );
    return isBeside ? '' : `M${points.map(({ x, y }) => `${x} ${y}`).join('L')}`;
  }
}
