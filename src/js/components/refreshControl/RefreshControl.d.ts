import type { ComponentType } from 'react';
import type { RefreshControlProps } from 'react-native';

/** Handed to a list as its `refreshControl`: pulling the list down at its top refreshes it. */
export const RefreshControl: ComponentType<Pick<RefreshControlProps, 'refreshing' | 'onRefresh'>>;
