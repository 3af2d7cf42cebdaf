/*
 * Holds the measurements of pressables and cells by size, and resolves one size into a single
 * entry. A size lists only what differs from its `default`, and `sizeEntry` joins the two.
 * `AppearancePressable` remembers the result, since a merge makes a new object on each call.
 */
import { BorderRadius, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import { mergeDeep } from './mergeDeep';
import type { CellSizeTable, SizeEntry, SizeName, SizeTable } from './types';

/**
 * A size that the table lacks gives the values of `default`, and a missing table gives an empty
 * entry. Without a size the `default` object itself is returned, not a copy, so callers must not
 * change the result.
 */
export function sizeEntry(table: SizeTable | undefined, size: SizeName | undefined): SizeEntry {
  return size ? mergeDeep(table?.default, table?.[size]) : (table?.default ?? {});
}

const square = (edge: number) => ({ width: edge, height: edge });

/**
 * The text's own horizontal padding comes from `default` and adds to the container's. With `mini`,
 * the title stands 8 + `DEFAULT_SPACING` from the edge.
 */
export const PressableSizeAppearances = {
  icon: { default: {} },
  Button: {
    default: { textStyle: { paddingHorizontal: DEFAULT_SPACING } },
    mini: { container: { paddingHorizontal: 8, paddingVertical: 8 } },
    small: { container: { paddingHorizontal: 8, paddingVertical: 8 } },
    medium: { container: { paddingHorizontal: 16, paddingVertical: 16 } },
    large: { container: { paddingHorizontal: 24, paddingVertical: 24 } },
  },
} satisfies Record<string, SizeTable>;

/**
 * The `medium` text style is an array that meets an object in `default`, so `mergeDeep` flattens
 * both: the text keeps the font size of `16_24` and gains the semibold face. `large` is not listed
 * and looks like `default`.
 */
const buttonContent = {
  default: { container: { paddingHorizontal: 4 }, textStyle: FontSizeStyles['16_24'] },
  small: { textStyle: FontSizeStyles['14_24'] },
  medium: { textStyle: [FontStylesInter.SemiBold] },
} satisfies SizeTable;

/**
 * For `large` the icon grows from 20 to 24 and the padding of 4 stays; the other sizes keep 20.
 */
const buttonSide = {
  default: { container: { paddingHorizontal: 4 }, icon: square(20) },
  large: { icon: square(24) },
} satisfies SizeTable;

/**
 * The levels are the kind of cell, its part, then the size; `calendarCell` has no parts, so its
 * keys are sizes directly. A size may override half of a pair: a `medium` text input takes the
 * vertical padding 12 and keeps the horizontal 12 of `default`.
 */
export const DefaultCellSizeAppearances = {
  chips: {
    ContentContainer: {
      default: { container: { borderRadius: BorderRadius.Large } },
      medium: { container: { paddingVertical: 4, paddingHorizontal: 8 } },
    },
    Content: { medium: { textStyle: FontSizeStyles['14_24'], container: { paddingHorizontal: 4 } } },
    Right: {
      medium: { textStyle: FontSizeStyles['11_16'], container: { paddingVertical: 1, paddingHorizontal: 8 } },
    },
  },
  button: {
    Left: buttonSide,
    Right: buttonSide,
    ContentContainer: {
      default: { container: { borderRadius: BorderRadius.Default } },
      small: { container: { paddingHorizontal: 12, paddingVertical: 4 } },
      medium: { container: { paddingHorizontal: 20, paddingVertical: 8 } },
      large: { container: { paddingHorizontal: 24, paddingVertical: 12 } },
    },
    Content: buttonContent,
  },
  'button-link': {
    Right: { default: { container: { paddingHorizontal: 4 }, icon: square(24) } },
    ContentContainer: {
      default: { container: { borderRadius: 8 } },
      medium: { container: { paddingHorizontal: 12, paddingVertical: 14 } },
    },
    Content: buttonContent,
  },
  link: {
    Left: { default: { container: { marginRight: 4 } } },
    Right: { default: { container: { marginLeft: 4 } } },
    ContentContainer: { default: { container: { padding: 5 } } },
  },
  textInput: {
    Right: {
      default: { container: { paddingLeft: 4 }, icon: square(20) },
      small: { container: { paddingLeft: 20 }, icon: square(30) },
      medium: { icon: square(24) },
    },
    Left: {
      default: { container: { paddingRight: 4 }, icon: square(20) },
      medium: { icon: square(24) },
    },
    Content: {
      default: { container: { paddingHorizontal: 4 }, textStyle: FontSizeStyles['14_24'] },
      medium: { textStyle: FontSizeStyles['14_24'] },
    },
    ContentContainer: {
      default: { container: { paddingHorizontal: 12, paddingVertical: 10 } },
      medium: { container: { paddingVertical: 12 } },
    },
  },
  /** The days of a calendar: single, inside a range, its first and its last. */
  calendarCell: {
    normal: { container: { borderRadius: 8 } },
    range: { container: { borderRadius: 0 } },
    startDate: { container: { borderTopLeftRadius: 8, borderBottomLeftRadius: 8 } },
    endDate: { container: { borderTopRightRadius: 8, borderBottomRightRadius: 8 } },
  },
} satisfies Record<string, CellSizeTable | SizeTable>;

/** The groups that a cell with sides can take; a calendar's day is a plain pressable. */
export type CellSizeGroup = Exclude<keyof typeof DefaultCellSizeAppearances, 'calendarCell'>;
