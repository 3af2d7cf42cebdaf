import type { ReactNode, Ref } from 'react';
import type * as Kit from 'react-native';

/** Also shows what its rows draw beyond their edges. In its own folder: the sign-in form needs no list. */
export function FlatList<Item>(props: Kit.FlatListProps<Item> & { ref?: Ref<Kit.FlatList<Item>> }): ReactNode;
// biome-ignore lint/suspicious/noExplicitAny: the rows of a list that is only scrolled may be anything
export type FlatList<Item = any> = Kit.FlatList<Item>;
