/** The width of all pictures in their own units, whatever their size in pixels. */
const UNITS = 160;
/** Anti-aliasing samples per pixel row. */
const LOOKS = 4;

/** Draws flat shapes with smooth edges. Colours are six hex digits; corners are listed as x, y, x, y … */
export class Canvas {
  /** The red, green and blue values of each pixel, row by row. */
  readonly points: Uint8Array;
  /** How much the shape's coverage changes from each pixel of a row to the next. */
  private steps: Float32Array;

  constructor(
    readonly width: number,
    readonly height: number,
    private isMirrored = false,
  ) {
    this.points = new Uint8Array(width * height * 3);
    this.steps = new Float32Array(width + 2);
  }

  box(color: string, x: number, y: number, width: number, height: number, radius = 0) {
    const [left, top, right, bottom] = [x + radius, y + radius, x + width - radius, y + height - radius];
    const corner = (cx: number, cy: number, quarter: number) =>
      radius ? arc(cx, cy, radius, radius, quarter, 1) : [cx, cy];
    this.shape(color, [
      ...corner(right, bottom, 0),
      ...corner(left, bottom, 1),
      ...corner(left, top, 2),
      ...corner(right, top, 3),
    ]);
  }

  oval(color: string, x: number, y: number, radiusX: number, radiusY = radiusX) {
    this.shape(color, arc(x, y, radiusX, radiusY, 0, 4));
  }

  line(color: string, width: number, x1: number, y1: number, x2: number, y2: number) {
    const share = width / 2 / Math.hypot(x2 - x1, y2 - y1);
    const [dx, dy] = [(y1 - y2) * share, (x2 - x1) * share];
    this.shape(color, [x1 + dx, y1 + dy, x2 + dx, y2 + dy, x2 - dx, y2 - dy, x1 - dx, y1 - dy]);
  }

  shape(color: string, corners: readonly number[]) {
    const scale = this.width / UNITS;
    const xs = corners.filter((_, at) => at % 2 === 0).map((x) => (this.isMirrored ? UNITS - x : x) * scale);
    const ys = corners.filter((_, at) => at % 2 === 1).map((y) => y * scale);
    const left = Math.max(0, Math.floor(Math.min(...xs)));
    const right = Math.min(this.width, Math.ceil(Math.max(...xs)));
    const bottom = Math.min(this.height, Math.max(...ys));
    const rgb = Buffer.from(color, 'hex');
    for (let row = Math.max(0, Math.floor(Math.min(...ys))); row < bottom; row++) {
      for (let look = 0; look < LOOKS; look++) this.cover(xs, ys, row + (look + 0.5) / LOOKS);
      this.paint(row, left, right, rgb[0]!, rgb[1]!, rgb[2]!);
    }
  }

  /** Adds the parts of a scan line that lie inside the shape. */
  private cover(xs: number[], ys: number[], y: number) {
    const crossings: number[] = [];
    for (let at = 0, before = xs.length - 1; at < xs.length; before = at++) {
      if (ys[at]! <= y === ys[before]! <= y) continue;
      const x = xs[at]! + ((y - ys[at]!) / (ys[before]! - ys[at]!)) * (xs[before]! - xs[at]!);
      crossings.push(Math.min(Math.max(x, 0), this.width));
    }
    crossings.sort((a, b) => a - b);
    for (let at = 0; at < crossings.length; at++) {
      const x = crossings[at]!;
      const step = (at % 2 ? -1 : 1) / LOOKS;
      this.steps[Math.floor(x)]! += step * (1 - (x % 1));
      this.steps[Math.floor(x) + 1]! += step * (x % 1);
    }
  }

  private paint(row: number, left: number, right: number, red: number, green: number, blue: number) {
    const { points, steps } = this;
    let cover = 0;
    for (let x = left, at = (row * this.width + left) * 3; x < right; x++, at += 3) {
      cover += steps[x]!;
      if (cover > 0.998) {
        points[at] = red;
        points[at + 1] = green;
        points[at + 2] = blue;
      } else if (cover > 0.002) {
        points[at]! += (red - points[at]!) * cover + 0.5;
        points[at + 1]! += (green - points[at + 1]!) * cover + 0.5;
        points[at + 2]! += (blue - points[at + 2]!) * cover + 0.5;
      }
    }
    steps.fill(0, left, right + 2);
  }
}

/** Points on an ellipse, clockwise from one quarter over the given number of quarters. */
function arc(x: number, y: number, radiusX: number, radiusY: number, from: number, quarters: number) {
  const perQuarter = Math.ceil(3 + Math.sqrt(Math.max(radiusX, radiusY)) * 2);
  return Array.from({ length: quarters * perQuarter + 1 }, (_, at) => {
    const angle = ((from + at / perQuarter) * Math.PI) / 2;
    return [x + radiusX * Math.cos(angle), y + radiusY * Math.sin(angle)];
  }).flat();
}
