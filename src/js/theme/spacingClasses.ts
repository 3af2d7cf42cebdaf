import { StyleSheet, type ViewStyle } from 'react-native';
import { DEFAULT_SPACING, FIVE_SPACING } from './spacing';

const units = { default: DEFAULT_SPACING, five: FIVE_SPACING };
const steps = [0, 1, 2, 3, 4] as const;
const properties = [
  'margin',
  'marginTop',
  'marginBottom',
  'marginLeft',
  'marginRight',
  'marginVertical',
  'marginHorizontal',
  'padding',
  'paddingTop',
  'paddingBottom',
  'paddingLeft',
  'paddingRight',
  'paddingVertical',
  'paddingHorizontal',
] as const;

type Unit = keyof typeof units;
type Step = (typeof steps)[number];
type Property = (typeof properties)[number];

const fractional = {
  default_marginRight_1_5: { marginRight: 6 },
  default_padding_1_5: { padding: 6 },
  default_paddingRight_1_5: { paddingRight: 6 },
  default_paddingHorizontal_1_5: { paddingHorizontal: 6 },
  default_marginVertical_05: { marginVertical: 2 },
  default_paddingVertical_05: { paddingVertical: 2 },
};

export type SpacingClass = `${Unit}_${Property | 'marginHorizontal_minus'}_${Step}` | keyof typeof fractional;

const classes: Record<string, ViewStyle> = { ...fractional };
for (const unit of Object.keys(units) as Unit[]) {
  for (const step of steps) {
    const distance = units[unit] * step;
    for (const property of properties) classes[`${unit}_${property}_${step}`] = { [property]: distance };
    // `0 - 0` and not `-0`, which would print as "-0px".
    classes[`${unit}_marginHorizontal_minus_${step}`] = { marginHorizontal: 0 - distance };
  }
}

export const spacingClasses = StyleSheet.create(classes) as Record<SpacingClass, ViewStyle>;
