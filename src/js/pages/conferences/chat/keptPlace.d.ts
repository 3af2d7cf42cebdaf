import type { RefObject } from 'react';
import type { FlatListProps, ViewProps } from 'react-native';
import type { FlatList } from '@/base/flatList';

/**
 * Props for a list whose visible rows do not move when new ones are added before them. If the list is at its
 * start, it stays there and shows the new rows.
 */
export function useKeptPlace<T>(
  list: RefObject<FlatList<T> | null>,
  data: readonly T[],
  keyOf: (item: T) => string,
): Pick<FlatListProps<T>, 'data' | 'getItemLayout' | 'maintainVisibleContentPosition'>;

/** Props for the row with this key. */
export function rowMark(key: string): ViewProps;
