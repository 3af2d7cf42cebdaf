/*
 * Turns strings of utility classes into React Native style records. Each name is looked up whole
 * in `words` first and otherwise read as a distance; the records are then merged from left to
 * right. An unknown name throws, so a typing error shows at once instead of as a missing style.
 */
import type { TextStyle, ViewStyle } from 'react-native';

/**
 * One type for views and texts, so that a single string may mix both.
 */
export type StyleRecord = ViewStyle & TextStyle;

const STEP = 4;

const words: Record<string, StyleRecord> = {
  'flex-row': { flexDirection: 'row' },
  'flex-1': { flex: 1 },
  'items-center': { alignItems: 'center' },
  'justify-center': { justifyContent: 'center' },
  border: { borderWidth: 1 },
  'border-b-2': { borderBottomWidth: 2 },
  'border-solid': { borderStyle: 'solid' },
  'rounded-none': { borderRadius: 0 },
  'rounded-lg': { borderRadius: 8 },
  'rounded-full': { borderRadius: 9999 },
  'font-medium': { fontWeight: '500' },
  'font-semibold': { fontWeight: '600' },
  'bg-white': { backgroundColor: '#FFFFFF' },
};

const properties: Record<string, keyof StyleRecord> = {
  p: 'padding',
  px: 'paddingHorizontal',
  py: 'paddingVertical',
  pt: 'paddingTop',
  pr: 'paddingRight',
  pb: 'paddingBottom',
  pl: 'paddingLeft',
  m: 'margin',
  mx: 'marginHorizontal',
  my: 'marginVertical',
  mt: 'marginTop',
  mr: 'marginRight',
  mb: 'marginBottom',
  ml: 'marginLeft',
  w: 'width',
  h: 'height',
};

/** `px-5`, `-ml-2`, `mr-2.5`, `mr-auto`, `w-full`. */
function distance(name: string): StyleRecord | undefined {
  // Without a match all parts are undefined, and the name counts as unknown.
  const [, minus, key, value] = /^(-?)([a-z]+)-(\d+(?:\.\d+)?|auto|full)$/.exec(name) ?? [];
  const property = key && properties[key];
  if (!property) return undefined;
  if (value === 'auto') return { [property]: 'auto' };
  if (value === 'full') return { [property]: '100%' };
  // `-ml-2` gives 2 * 4 * -1 = -8, and `mr-2.5` gives 10.
  return { [property]: Number(value) * STEP * (minus ? -1 : 1) };
}

function styleOf(classes: string): StyleRecord {
  const records = classes
    .split(' ')
    .filter(Boolean)
    .map((name) => {
      const record = words[name] ?? distance(name);
      if (!record) throw new Error(`No style for the class "${name}"`);
      return record;
    });
  // A later class replaces an earlier one only under the same property: `p-0` leaves a
  // `paddingHorizontal` in place.
  return Object.assign({}, ...records);
}

/** The style record of utility classes; of several strings the later one wins. */
export const tw = (classes: string | readonly string[]): StyleRecord =>
  typeof classes === 'string' ? styleOf(classes) : Object.assign({}, ...classes.map(styleOf));

export const tailwind = tw;
