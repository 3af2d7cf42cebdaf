import { Platform, View } from 'react-native';
import { GlobalStyles } from '@/theme';
import type * as Declared from './Inverted';

export const Inverted: typeof Declared.Inverted = ({ style, children }) => (
  <View style={[GlobalStyles.VerticallyInverted, style]}>{children}</View>
);

// Android turns the list to the side as well, and would draw the indicator at the wrong edge.
export const invertedList: typeof Declared.invertedList = {
  showsVerticalScrollIndicator: Platform.OS !== 'android',
};
