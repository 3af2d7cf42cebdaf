import type { ReactNode, Ref } from 'react';
import type * as Kit from 'react-native';

/** Shows also what its rows draw beyond their own edges. The sign-in form needs none, so it has a door of its own. */
export function FlatList<Item>(props: Kit.FlatListProps<Item> & { ref?: Ref<Kit.FlatList<Item>> }): ReactNode;
// biome-ignore lint/suspicious/noExplicitAny: the rows of a list that is only scrolled may be anything
export type FlatList<Item = any> = Kit.FlatList<Item>;
