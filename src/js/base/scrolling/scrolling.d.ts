import type { ReactNode, Ref } from 'react';
import type * as Kit from 'react-native';

/** A horizontal list reacts to the first touch, also while the keyboard is open. */
export function ScrollView(props: Kit.ScrollViewProps & { ref?: Ref<Kit.ScrollView> }): ReactNode;
export type ScrollView = Kit.ScrollView;
