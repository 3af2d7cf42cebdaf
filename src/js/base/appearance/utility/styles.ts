import type { FSett } from '@/theme';
import { AppearanceColorPalette, type PaletteColor } from './palette';
import type { StyleRecord } from './tw';

/** A copy of the style with the background, the text or the border in a colour of the palette. */
export function recolor(
  { bg, col, bcol }: { bg?: PaletteColor; col?: PaletteColor; bcol?: PaletteColor },
  style: StyleRecord = {},
): StyleRecord {
  return {
    ...style,
    ...(bg && { backgroundColor: AppearanceColorPalette[bg] }),
    ...(col && { color: AppearanceColorPalette[col] }),
    ...(bcol && { borderColor: AppearanceColorPalette[bcol] }),
  };
}

export const fontApply = (
  style: StyleRecord,
  fontFamily: string,
  size: (typeof FSett)[keyof typeof FSett],
): StyleRecord => ({ ...style, fontFamily, ...size });

/** Merges all styles of the first list, then those of the second whose condition holds. */
export const mixStyles = (
  styles: readonly (StyleRecord | undefined)[] = [],
  conditional: readonly (readonly [StyleRecord | undefined, boolean | undefined])[] = [],
): StyleRecord =>
  Object.assign({}, ...styles, ...conditional.map(([style, condition]) => (condition ? style : undefined)));
