import * as Kit from 'react-native';
import type * as Declared from './scrolling';
import { tapsOf } from './tapsOf';

export const ScrollView: typeof Declared.ScrollView = (props) => (
  <Kit.ScrollView keyboardShouldPersistTaps={tapsOf(props)} {...props} />
);
