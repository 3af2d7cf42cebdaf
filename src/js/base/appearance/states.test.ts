/*
 * Checks the rules for choosing a state, for filling states from `default` and for resolving
 * sizes. The size cases read the real cell tables, so a change of those measurements can fail here
 * too.
 */
import { FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultCellSizeAppearances, sizeEntry } from './sizes';
import { completeStates, getAppearancePropsForState, getLocalStateForAppearanceComponent } from './states';
import type { PressableAppearance, StateTable } from './types';

// A press hides `focused` but not `error` or `disabled`, which the last three rows pin down.
test.each([
  { pressed: false, state: undefined, shown: 'default' },
  { pressed: true, state: undefined, shown: 'pressed' },
  { pressed: false, state: 'focused', shown: 'focused' },
  { pressed: true, state: 'focused', shown: 'pressed' },
  { pressed: true, state: 'error', shown: 'error' },
  { pressed: true, state: 'disabled', shown: 'disabled' },
] as const)('pressed: $pressed, state: $state shows $shown', ({ pressed, state, shown }) => {
  expect(getLocalStateForAppearanceComponent(pressed, state)).toBe(shown);
});

test('a state keeps what only default says, and a missing state looks like default', () => {
  const table: StateTable<PressableAppearance> = completeStates({
    default: { style: { borderRadius: 8, opacity: 1 }, iconProps: { Stroke: 'black' } },
    pressed: { style: { opacity: 0.6 } },
  });
  // The opacity 1 of `default` gives way to 0.6, while the radius beside it survives, which shows
  // that the merge goes deeper than the top level.
  expect(getAppearancePropsForState({ state: 'pressed', stateAppearances: table })).toEqual({
    style: { borderRadius: 8, opacity: 0.6 },
    iconProps: { Stroke: 'black' },
  });
  // `toBe` demands the very same object: the fallback returns `default` without copying it.
  expect(getAppearancePropsForState({ state: 'focused', stateAppearances: table })).toBe(table.default);
  expect(getAppearancePropsForState({ state: 'pressed' })).toBeUndefined();
});

const { button, calendarCell } = DefaultCellSizeAppearances;

// The entries are computed while the list is built, before a test runs. The radius 8 in the second
// case comes from `BorderRadius.Default`, so the two must change together.
test.each([
  {
    case: 'a face in a list joins the font size',
    entry: sizeEntry(button.Content, 'medium'),
    expected: {
      container: { paddingHorizontal: 4 },
      textStyle: { ...FontSizeStyles['16_24'], ...FontStylesInter.SemiBold },
    },
  },
  {
    case: 'a size that the table lacks',
    entry: sizeEntry(button.ContentContainer, 'mini'),
    expected: { container: { borderRadius: 8 } },
  },
  { case: 'no size and no default', entry: sizeEntry(calendarCell, undefined), expected: {} },
  { case: 'no table', entry: sizeEntry(undefined, 'medium'), expected: {} },
])('size entry: $case', ({ entry, expected }) => {
  expect(entry).toEqual(expected);
});
