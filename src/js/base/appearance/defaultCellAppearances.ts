/*
 * Holds the styles of cells, whose looks are spread over four parts: the container, the content,
 * and the left and right sides. `cellStates` divides each `Look` among these parts and completes
 * the states from the base. What a `Look` cannot say, such as a minimum height or the background
 * of one side, is merged in afterwards by `withAll` or `counter`.
 */
import { Color, ColorTheme, FontStylesInter, Typography } from '@/theme';
import { chipOff, chipOn, filled, textInputLooks } from './appearances';
import { cellStates, type Look } from './look';
import { mergeDeep } from './mergeDeep';
import type { CellAppearance, StateTable } from './types';
import { AppearanceColorPalette } from './utility/palette';

/**
 * These are separate from the constants of the same names in `appearances.ts`, so a change here
 * affects cells only.
 */
const soft: Look = { ground: ColorTheme.SUPER_EXTRA_LIGHT_GREY };
const dim: Look = { opacity: 0.6 };
const dark: Look = { ground: AppearanceColorPalette['blue-800'] };
/**
 * Where it follows `filled`, its font replaces the smaller one, and the radius 8 of `filled`
 * stays.
 */
const button: Look = { font: Typography.button.l, centred: true };
/**
 * It has no padding, so `link_blue` gets none, while `link` and `link_black` add 10 above and
 * below.
 */
const link: Look = { ground: ColorTheme.TRANSPARENT, font: Typography.title.m, centred: true };

/** Merges extra styles, which `Look` cannot express, into every state of a table. */
const withAll = (table: StateTable<CellAppearance>, more: CellAppearance): StateTable<CellAppearance> =>
  Object.fromEntries(Object.entries(table).map(([state, look]) => [state, mergeDeep(look, more)]));

/**
 * Written as a finished part, because a `Look` gives the right side nothing but an icon colour.
 * Merging adds the background and the text style and leaves that icon colour in place.
 */
const counter = (ground: string, color: string): CellAppearance => ({
  Right: {
    style: { backgroundColor: ground, borderRadius: 8 },
    textStyle: { ...FontStylesInter.Medium, color },
  },
});

/**
 * The explicit `undefined` cancels the 6 by 12 padding spread from the chip looks, and `given`
 * then drops the keys, so the table has no padding at all. The focused look needs the same, or its
 * padding would appear only in that state.
 */
const chip = cellStates(
  { ...chipOff, padding: undefined },
  { ground: ColorTheme.BLACK_0_12 },
  { focused: { ...chipOn, padding: undefined } },
);

/** How the parts of a cell look in each of its states, by the kind of cell. */
export const DefaultCellAppearances = {
  cell: withAll(
    cellStates(
      {
        ground: ColorTheme.WHITE,
        text: ColorTheme.BLACK,
        icon: ColorTheme.GREY_PRIMARY,
        padding: [12, 16],
        font: Typography.paragraph.m,
      },
      soft,
    ),
    {
      ContentContainer: { style: { minHeight: 48, columnGap: 12 } },
      Content: { textStyle: { textAlign: 'left' } },
    },
  ),
  button: cellStates({ ...filled, ...button }, dark, {
    disabled: {
      ground: ColorTheme.EXTRA_LIGHT_GREY,
      text: ColorTheme.DARK_GREY_EXTRA,
      icon: ColorTheme.DARK_GREY_EXTRA,
    },
  }),
  white_button: cellStates(
    { ...button, ground: ColorTheme.WHITE, text: Color.text.primary_on_light },
    { ground: ColorTheme.WHITE_0_80 },
    { disabled: { ground: ColorTheme.WHITE_0_48 } },
  ),
  text_button: cellStates({ ...button, ground: ColorTheme.WHITE, text: ColorTheme.BLACK }, soft),
  blue_text_button: cellStates({ ...button, ground: ColorTheme.WHITE, text: ColorTheme.BLUE_700 }, soft),
  link: cellStates({ ...link, text: ColorTheme.BLUE_700, padding: [10, 0] }, dim, {
    disabled: { text: ColorTheme.DARK_GREY },
  }),
  link_black: cellStates({ ...link, text: ColorTheme.BLACK, padding: [10, 0] }, dim),
  link_blue: cellStates({ ...link, text: ColorTheme.BLUE_700 }, dim),
  link_button_gray: cellStates(
    { ...button, ...soft, text: ColorTheme.GREY_PRIMARY, radius: 8 },
    { ground: ColorTheme.EXTRA_LIGHT_GREY },
  ),
  textInput: cellStates(...textInputLooks),
  chips: {
    default: mergeDeep(chip.default, counter(ColorTheme.WHITE, ColorTheme.GREY_PRIMARY)),
    pressed: mergeDeep(chip.pressed, counter(ColorTheme.WHITE, ColorTheme.GREY_PRIMARY)),
    focused: mergeDeep(chip.focused, counter(ColorTheme.BLUE_700, ColorTheme.WHITE)),
  },
} satisfies Record<string, StateTable<CellAppearance>>;

/**
 * A kind added to the table joins this type by itself.
 */
export type CellAppearanceName = keyof typeof DefaultCellAppearances;
