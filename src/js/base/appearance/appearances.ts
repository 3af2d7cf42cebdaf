/*
 * Builds the style tables that `AppearancePressable` finds by name through `stateAppearancesType`.
 * Each table starts as short `Look` values; `pressableStates` turns them into container, text and
 * icon styles and fills every listed state with the values of the base look. This happens once,
 * when the module loads, so a render only has to pick one finished state. Several names point to
 * the same table, so a change to `field`, `input` or `chip` reaches all the kinds that use it. The
 * exported looks also feed the cell tables.
 */
import { Color, ColorTheme, Typography } from '@/theme';
import { type Look, pressableStates } from './look';
import type { PressableAppearance, StateTable } from './types';
import { AppearanceColorPalette } from './utility/palette';

/**
 * The pressed looks set a single value each, because the rest comes from the base look when the
 * table is completed.
 */
const soft: Look = { ground: ColorTheme.SUPER_EXTRA_LIGHT_GREY };
/**
 * The opacity lands on the container style, so the text and the icon fade together with the
 * background.
 */
const dim: Look = { opacity: 0.6 };
const dark: Look = { ground: AppearanceColorPalette['blue-800'] };

const box: Look = { ground: ColorTheme.WHITE, border: ColorTheme.BLACK_0_8, radius: 8 };
const typing: Look = { ground: ColorTheme.WHITE, border: ColorTheme.BLUE_600P };
const wrong: Look = { border: ColorTheme.Red_600P };

/**
 * A focused field keeps the radius 8 of `box` and changes its border. While it is pressed, the
 * pressed look replaces the focused one, so the border of `box` comes back for that time.
 */
const field = pressableStates(box, soft, { focused: typing, error: wrong });
/**
 * The order matches the parameters of `pressableStates` and `cellStates`: base, pressed, further
 * states. `as const` keeps it a tuple, so it can be spread into both. The transparent border of
 * the base still takes one point, so the contents do not move when a coloured border appears.
 */
export const textInputLooks = [
  { ...soft, border: ColorTheme.TRANSPARENT, radius: 8, icon: ColorTheme.DARK_GREY_EXTRA },
  typing,
  {
    focused: typing,
    error: wrong,
    disabled: { ground: ColorTheme.EXTRA_LIGHT_GREY, icon: ColorTheme.GREY },
  },
] as const;
const input = pressableStates(...textInputLooks);

export const chipOff: Look = {
  ground: ColorTheme.BLACK_0_04,
  text: ColorTheme.GREY_PRIMARY,
  icon: ColorTheme.DARK_GREY_EXTRA,
  radius: 16,
  padding: [6, 12],
  font: Typography.label.xl,
  centred: true,
};
/**
 * Only colours differ from `chipOff`. The padding, radius and font stay equal, so a chip keeps its
 * size when it is chosen.
 */
export const chipOn: Look = {
  ...chipOff,
  ground: ColorTheme.BLUE_50,
  text: AppearanceColorPalette['blue-800'],
  icon: AppearanceColorPalette['blue-800'],
};
const chip = pressableStates(chipOff, { ground: ColorTheme.BLACK_0_12 }, { focused: chipOn });
/**
 * A press changes the background alone; the text and icon colours of `chipOn` are merged in from
 * the base.
 */
const chosenChip = pressableStates(chipOn, { ground: ColorTheme.BLUE_100 });

export const filled: Look = {
  ground: ColorTheme.BLUE_700,
  text: ColorTheme.WHITE,
  icon: ColorTheme.WHITE,
  radius: 8,
  font: Typography.button.m,
  centred: true,
};
/**
 * Spread after `filled`, it replaces the font and adds the padding of 10 by 20, while the colours
 * of `filled` remain.
 */
const dialog: Look = { radius: 8, padding: [10, 20], font: Typography.button.l, centred: true };

/**
 * The highlight is given only to the pressed look. It becomes `shadow.startColor`, which
 * `IconComponent` draws as a background of 24 + 2 * 8 = 40 points around the default icon size.
 */
const iconButton = (icon: string, highlight: string): StateTable<PressableAppearance> => {
  const table = pressableStates({ icon }, { highlight });
  // An explicit size: without it the background of a pressed icon would not surround the icon.
  return Object.fromEntries(
    Object.entries(table).map(([state, look]) => [
      state,
      { ...look, iconProps: { width: 24, height: 24, ...look.iconProps } },
    ]),
  );
};

/** The looks of pressable elements in each state, by the kind of element. */
export const Appearances = {
  icon: iconButton(ColorTheme.BLACK, ColorTheme.BLACK_0_12),
  icon_blue: iconButton(ColorTheme.BLUE_600P, ColorTheme.BLUE_0_16),
  icon_gray: iconButton(ColorTheme.DARK_GREY_EXTRA, ColorTheme.BLACK_0_12),
  // These bring a background of their own, so a press dims them.
  default: pressableStates({}, dim, { focused: { ...filled, font: Typography.button.l } }),

  FormAsTextField: field,
  RelationField: field,
  DefaultFieldCell: field,
  RelationFilterFieldCell: pressableStates(box, soft),
  RelationGroup: pressableStates(box, soft),
  Paper: pressableStates({ ...box, radius: 12 }, soft),
  FilterField: pressableStates({ ground: ColorTheme.WHITE, radius: 8 }, soft, {
    focused: { ground: ColorTheme.BLUE_0_08 },
    error: { ground: ColorTheme.Red_0_8 },
    disabled: { opacity: 0.48 },
  }),
  BasicTextInput: input,
  dateTime: input,
  DEFAULT_OPTION: pressableStates(
    {},
    { ground: ColorTheme.BLACK_0_04 },
    {
      focused: { ground: ColorTheme.BLUE_0_08 },
      error: { ground: ColorTheme.Red_0_8, text: Color.text.error },
    },
  ),

  filterChips: chip,
  filterChips_selected: chosenChip,
  SelectableChips: chip,
  SelectableChips_selected: chosenChip,
  defaultChips: chip,
  defaultGreyChips: chip,

  DialogDiscardButton: pressableStates(
    { ...dialog, text: ColorTheme.GREY_PRIMARY, padding: [10, 12] },
    { ground: ColorTheme.BLACK_0_04 },
  ),
  DialogActionButton: pressableStates({ ...filled, ...dialog }, dark),
  DialogActionButtonDestructive: pressableStates(
    { ...filled, ...dialog, ground: ColorTheme.Red_error_enabled },
    { ground: Color.interactive_fill.primary_destructive_hovered },
  ),
  grayListItem: pressableStates({ ground: ColorTheme.BLACK_0_04, radius: 8 }, dim),
  defaultListItem: pressableStates({ ground: ColorTheme.WHITE }, dim),
  'secondary-button-accent': pressableStates(
    {
      ...filled,
      ground: ColorTheme.BLUE_50,
      text: AppearanceColorPalette['blue-800'],
      icon: AppearanceColorPalette['blue-800'],
    },
    { ground: ColorTheme.BLUE_100 },
  ),
  primary_button: pressableStates(filled, dark),
  primary_button_enable: pressableStates(
    {
      ...filled,
      ground: Color.static_fill.success_24,
      text: Color.text.success,
      icon: Color.text.success,
    },
    { ground: Color.static_fill.success_48 },
  ),
} satisfies Record<string, StateTable<PressableAppearance>>;

/**
 * `satisfies` checks the table without widening its keys, so this is a union of the exact names. A
 * type annotation with `Record<string, ...>` would turn it into plain `string`.
 */
export type AppearanceName = keyof typeof Appearances;
