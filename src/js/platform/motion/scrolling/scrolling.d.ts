import type { ReactNode, Ref } from 'react';
import type { FlatList, FlatListProps, ViewProps } from 'react-native';
import type { Following } from './following';

/** How far a list is scrolled. A change of it re-renders nothing. */
export interface ScrollOffset {
  value: number;
}

export function useScrollOffset(): ScrollOffset;

export interface OffsetListProps<Item>
  extends Omit<FlatListProps<Item>, 'onScroll' | 'CellRendererComponent'> {
  ref?: Ref<FlatList<Item>>;
  offset: ScrollOffset | undefined;
}

/** A list that keeps `offset` up to date. */
export function OffsetList<Item>(props: OffsetListProps<Item>): ReactNode;

/** A view that fades and moves with a list's offset. */
export function FollowingView(props: ViewProps & Following & { offset: ScrollOffset }): ReactNode;
