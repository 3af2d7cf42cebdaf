import { View } from 'react-native';
import { GlobalStyles } from '@/theme';
import type { Inverted as Declared } from './Inverted';

export const Inverted: typeof Declared = ({ style, children }) => (
  <View style={[GlobalStyles.VerticallyInverted, style]}>{children}</View>
);
