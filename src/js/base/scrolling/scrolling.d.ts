import type { ReactNode, Ref } from 'react';
import type * as Kit from 'react-native';

/** A strip answers the first touch, also while the keyboard is up. */
export function ScrollView(props: Kit.ScrollViewProps & { ref?: Ref<Kit.ScrollView> }): ReactNode;
export type ScrollView = Kit.ScrollView;

/** Shows also what its rows draw beyond their own edges. */
export function FlatList<Item>(props: Kit.FlatListProps<Item> & { ref?: Ref<Kit.FlatList<Item>> }): ReactNode;
// biome-ignore lint/suspicious/noExplicitAny: the rows of a list that is only scrolled may be anything
export type FlatList<Item = any> = Kit.FlatList<Item>;
