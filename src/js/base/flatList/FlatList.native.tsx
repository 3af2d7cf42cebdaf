import * as Kit from 'react-native';
import { tapsOf } from '@/base/scrolling';
import type * as Declared from './FlatList';

// Without this Android cuts off what rows draw beyond their edges, such as badges.
export const FlatList: typeof Declared.FlatList = (props) => (
  <Kit.FlatList removeClippedSubviews={false} keyboardShouldPersistTaps={tapsOf(props)} {...props} />
);
