import type { ScrollViewProps, ViewStyle } from 'react-native';

export interface Snapping {
  list: Pick<ScrollViewProps, 'snapToInterval' | 'pagingEnabled' | 'decelerationRate' | 'style'>;
  item?: ViewStyle;
}

/** What makes a horizontal list come to rest at every step. */
export function snapping(sizes: { step: number | 'full'; gap: number; inset: number }): Snapping;
