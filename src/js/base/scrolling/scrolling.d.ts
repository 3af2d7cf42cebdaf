import type { ReactNode, Ref } from 'react';
import type * as Kit from 'react-native';

/** A strip answers the first touch, also while the keyboard is up. */
export function ScrollView(props: Kit.ScrollViewProps & { ref?: Ref<Kit.ScrollView> }): ReactNode;
export type ScrollView = Kit.ScrollView;
