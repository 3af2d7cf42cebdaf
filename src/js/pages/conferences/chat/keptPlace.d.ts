import type { RefObject } from 'react';
import type { FlatListProps, ViewProps } from 'react-native';
import type { FlatList } from '@/base/flatList';

/**
 * Props for a list whose rows in view stay where they are when others are put before them. A list that stands at its
 * start stays there, and shows the new ones.
 */
export function useKeptPlace<T>(
  list: RefObject<FlatList<T> | null>,
  data: readonly T[],
  keyOf: (item: T) => string,
): Pick<FlatListProps<T>, 'data' | 'getItemLayout' | 'maintainVisibleContentPosition'>;

/** Props for the row with this key. */
export function rowMark(key: string): ViewProps;
