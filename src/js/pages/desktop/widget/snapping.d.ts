import type { ScrollViewProps, ViewStyle } from 'react-native';

export interface Snapping {
  list: Pick<ScrollViewProps, 'snapToInterval' | 'pagingEnabled' | 'decelerationRate' | 'style'>;
  item?: ViewStyle;
}

/** Props that make a horizontal list stop after each step. */
export function snapping(sizes: { step: number | 'full'; gap: number; inset: number }): Snapping;
