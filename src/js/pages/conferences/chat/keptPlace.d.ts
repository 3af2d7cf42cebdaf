import type { RefObject } from 'react';
import type { FlatList, ScrollViewProps, ViewProps } from 'react-native';

/**
 * Props for a list whose rows in view stay where they are when others are put before them. A list that stands at its
 * start stays there, and shows the new ones.
 */
export function useKeptPlace<T>(
  list: RefObject<FlatList<T> | null>,
  data: readonly T[],
): { data: readonly T[] } & Pick<ScrollViewProps, 'maintainVisibleContentPosition'>;

/** Props for each of its rows. */
export const rowMark: ViewProps;
