import type { ComponentType } from 'react';
import type { RefreshControlProps } from 'react-native';

interface Props extends Pick<RefreshControlProps, 'refreshing' | 'onRefresh'> {
  /** The list is inverted: it begins at the bottom and is pulled up. */
  inverted?: boolean;
}

/** Handed to a list as its `refreshControl`: pulling the list down at its top refreshes it. */
export const RefreshControl: ComponentType<Props>;
