import * as Kit from 'react-native';
import type * as Declared from './scrolling';

/** Within a page a strip of chips or photos would answer a first touch by hiding the keyboard alone. */
const tapsOf = ({ horizontal }: { horizontal?: boolean | null }) => (horizontal ? 'handled' : undefined);

export const ScrollView: typeof Declared.ScrollView = (props) => (
  <Kit.ScrollView keyboardShouldPersistTaps={tapsOf(props)} {...props} />
);

// Android would cut off what rows draw beyond their own edges, such as badges.
export const FlatList: typeof Declared.FlatList = (props) => (
  <Kit.FlatList removeClippedSubviews={false} keyboardShouldPersistTaps={tapsOf(props)} {...props} />
);
