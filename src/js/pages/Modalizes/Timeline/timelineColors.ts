import { ColorTheme } from '@/theme';
import { brighten, hex, type Rgb, readColor } from './brighten';

/** How much lighter the pale end of a line is: three steps of 18 units. */
const LIGHTER = 54;
const PALE = ColorTheme.BLACK_0_04;

/** The line of a row runs from the first colour to the second. */
export type Segment = readonly [string, string];

export const currentColor = (color?: string | null) => color || ColorTheme.BASE_BLUE;

/** The colours of the line in each row: darker in each row up to the current one, and pale after it. */
export function timelineColors(rows: number, activeIndex: number, color: string): Segment[] {
  const scale = colorScale(color, activeIndex + 1);
  const isGrey = activeIndex <= 0 || activeIndex === rows - 1;
  return Array.from({ length: rows }, (_, row) => {
    if (isGrey) return [PALE, PALE];
    const from = scale[row] ?? PALE;
    return [from, scale[row + 1] ?? from];
  });
}

function colorScale(color: string, steps: number): string[] {
  const dark = readColor(color) ?? readColor(ColorTheme.BASE_BLUE)!;
  const light = brighten(dark, LIGHTER);
  return Array.from({ length: steps }, (_, step) => {
    const share = steps > 1 ? step / (steps - 1) : 1;
    return hex(light.map((part, at) => Math.round(part + (dark[at]! - part) * share)) as unknown as Rgb);
  });
}
