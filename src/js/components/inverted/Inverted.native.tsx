import { Platform, View } from 'react-native';
import { GlobalStyles } from '@/theme';
import type * as Declared from './Inverted';

export const Inverted: typeof Declared.Inverted = ({ style, children }) => (
  <View style={[GlobalStyles.VerticallyInverted, style]}>{children}</View>
);

// On Android the list is also mirrored sideways, so its indicator would be at the wrong edge.
export const invertedList: typeof Declared.invertedList = {
  showsVerticalScrollIndicator: Platform.OS !== 'android',
};
