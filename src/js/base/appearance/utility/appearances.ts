/*
 * Builds the table of button looks when the module loads. Small records come from `tw`, `recolor`
 * and `fontApply`; `part` pairs one for the box with one for the text, and `derived` lays the
 * differences of one kind of button over `base`. The constants must stand above the entries that
 * read them. Several entries share the same objects, so a record changed in place would alter
 * other buttons, too.
 */
import { ColorTheme, Fonts, FSett } from '@/theme';
import { fontApply, recolor } from './styles';
import { type StyleRecord, tw } from './tw';

/**
 * What one state sets for the box and for its text. Outside `default` a part may name a single
 * colour, so it cannot be taken for a complete style.
 */
interface StatePart {
  style: StyleRecord;
  textStyle: StyleRecord;
}

export type ButtonSize = 'default' | 'sm' | 'lg';

export interface UtilityAppearance {
  /**
   * The resting state alone carries sizes; the other states do not repeat padding or font.
   */
  default: StatePart & { sizes: Record<ButtonSize, StatePart> };
  pressed: StatePart;
  selected: StatePart;
  disabled: StatePart;
}

const { SemiBold, Medium } = Fonts.Inter;
/**
 * Without a text style the record is empty, not missing, so it can be spread without a check.
 */
const part = (style: StyleRecord, textStyle: StyleRecord = {}): StatePart => ({ style, textStyle });
/**
 * One object stands under both keys, which keeps pressed and selected alike.
 */
const both = (state: StatePart) => ({ pressed: state, selected: state });

/**
 * A step of `tw` is 4 points, so `py-2 px-5` gives 8 above and below and 20 at the sides.
 */
const sizes = {
  default: part(tw('py-2 px-5'), fontApply(tw('font-semibold'), SemiBold, FSett['16_24'])),
  sm: part(tw('py-1 px-3'), fontApply(tw('font-semibold'), SemiBold, FSett['14_24'])),
  lg: part(tw('py-3 px-6'), fontApply(tw('font-semibold'), SemiBold, FSett['16_24'])),
};

/**
 * A state that a `derived` entry does not name is this very object: `tabs` and `label-filled` keep
 * the disabled look from here, and a change reaches them as well.
 */
const base: UtilityAppearance = {
  default: {
    ...part(recolor({ bg: 'blue-600' }, tw('rounded-lg items-center')), recolor({ col: 'white' })),
    sizes,
  },
  pressed: part(recolor({ bg: 'blue-700' })),
  selected: part(recolor({ bg: 'blue-700' })),
  disabled: part(recolor({ bg: 'blue-.48' })),
};

/**
 * A given `style` or `textStyle` replaces that of `base` whole, since `derived` spreads one level
 * deep. Sizes are merged by name: giving `default` alone keeps `sm` and `lg`.
 */
type Change = Partial<StatePart> & { sizes?: Partial<UtilityAppearance['default']['sizes']> };

/** `base` with another resting state; the states not named stay those of `base`. */
const derived = (
  { sizes: changed, ...change }: Change,
  states: Partial<Omit<UtilityAppearance, 'default'>> = {},
): UtilityAppearance => ({
  ...base,
  default: { ...base.default, ...change, sizes: { ...sizes, ...changed } },
  ...states,
});

/**
 * Repeats the resting box with its corners and alignment and swaps the background; the text style
 * stays empty.
 */
const whiteWith = (backgroundColor: string) => part({ ...base.default.style, backgroundColor });
/**
 * Spread into entries that keep the corners and alignment of `base`, which a bare `style` would
 * lose.
 */
const { style: filled } = base.default;

/**
 * Starts from its own box instead of `filled`, so no background is set at rest. The given size
 * replaces `default` alone.
 */
const iconButton = (text: StyleRecord, size: StatePart, pressed: StatePart, selected: StatePart) =>
  derived(
    { style: tw('items-center rounded-lg justify-center'), textStyle: text, sizes: { default: size } },
    { pressed, selected, disabled: part(recolor({ col: 'grey-light' })) },
  );

/**
 * The `default` size has no font, as `labelText` brings it; `sm` and `lg` keep their semi-bold
 * one.
 */
const labelSizes = { ...sizes, default: part(tw('px-3 py-1')) };
const labelText = fontApply(recolor({ col: 'black' }, tw('font-medium')), Medium, FSett['14_20']);

/** How the buttons of the `Button` family look, by the kind of button. */
export const Appearances = {
  default: base,
  'default-red': derived(
    { style: recolor({ bg: 'red-600' }, filled) },
    { ...both(part(recolor({ bg: 'red-700' }))), disabled: part(recolor({ bg: 'red-.48' })) },
  ),
  'default-white': derived(
    { style: { ...filled, backgroundColor: ColorTheme.WHITE } },
    { ...both(whiteWith(ColorTheme.BLACK_0_04)), disabled: whiteWith(ColorTheme.BLACK_0_48) },
  ),
  'default-light-blue': derived(
    { style: recolor({ bg: 'blue-.8' }, filled), textStyle: recolor({ col: 'blue-600' }) },
    {
      pressed: part(recolor({ bg: 'blue-.4' })),
      selected: part(recolor({ bg: 'blue-.100' })),
      disabled: part(recolor({ bg: 'blue-.4' })),
    },
  ),
  'text-button': derived(
    { style: recolor({ bg: 'transparent' }, filled), textStyle: recolor({ col: 'black' }) },
    {
      ...both(part(recolor({ bg: 'black-.4' }))),
      disabled: part(recolor({ bg: 'transparent' }), recolor({ col: 'grey-light' })),
    },
  ),
  'text-button-blue': derived(
    { style: recolor({ bg: 'transparent' }, filled), textStyle: recolor({ col: 'blue-600' }) },
    {
      ...both(part(recolor({ bg: 'blue-.8' }))),
      disabled: part(recolor({ bg: 'transparent' }), recolor({ col: 'blue-.48' })),
    },
  ),
  label: {
    default: {
      ...part(recolor({ bcol: 'grey-light' }, tw('border rounded-full')), labelText),
      sizes: labelSizes,
    },
    pressed: part(recolor({ bg: 'black-.4' })),
    selected: part(recolor({ bg: 'black-.4', bcol: 'black' })),
    disabled: part(recolor({ bg: 'transparent', bcol: 'grey-light' }), recolor({ col: 'grey-light' })),
  },
  'label-blue': {
    default: {
      ...part(
        recolor({ bg: 'blue-.16', bcol: 'transparent' }, tw('border rounded-full')),
        recolor({ col: 'blue-.100' }, labelText),
      ),
      sizes: labelSizes,
    },
    pressed: part(recolor({ bg: 'blue-.16' }), recolor({ col: 'blue-.100' })),
    selected: part(recolor({ bg: 'blue-.16', bcol: 'black' }), recolor({ col: 'blue-.100' })),
    disabled: part(recolor({ bg: 'blue-.8', bcol: 'transparent' }), recolor({ col: 'white' })),
  },
  'label-filled': derived(
    {
      style: recolor({ bg: 'black-.4', bcol: 'grey-light' }, { ...filled, ...tw('rounded-full') }),
      textStyle: recolor({ col: 'black' }),
      sizes: { default: part(tw('px-3 py-1'), sizes.sm.textStyle) },
    },
    both(part(recolor({ bg: 'blue-50', bcol: 'transparent' }), recolor({ col: 'blue-600' }))),
  ),
  tabs: derived(
    {
      style: recolor(
        { bg: 'transparent', bcol: 'black-.8' },
        { ...filled, ...tw('rounded-none border-b-2 border-solid flex-1') },
      ),
      textStyle: recolor({ col: 'grey-dark' }),
      sizes: { default: part(tw('px-1 py-3'), fontApply(tw('font-medium'), Medium, FSett['15_20'])) },
    },
    both(part(recolor({ bg: 'transparent', bcol: 'blue-600' }), recolor({ col: 'blue-600' }))),
  ),
  'icon-button': iconButton(
    recolor({ col: 'black' }),
    part(tw('p-0 h-8 w-8'), sizes.default.textStyle),
    part(recolor({ bg: 'black-.4' })),
    part(recolor({ bg: 'black-.8' })),
  ),
  'icon-button-blue': iconButton(
    recolor({ col: 'blue-600' }),
    part(tw('p-0 h-8 w-8')),
    part(recolor({ bg: 'blue-.8' })),
    part(recolor({ bg: 'black-.16' })),
  ),
} satisfies Record<string, UtilityAppearance>;

/**
 * `satisfies` checks the entries but keeps their keys, so this is a union of the exact names and
 * not just `string`.
 */
export type UtilityAppearanceName = keyof typeof Appearances;
