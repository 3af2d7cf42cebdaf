import { Text } from 'react-native';
import { type FitTextView, SMALLEST_SCALE } from './types';

export const FitText: FitTextView = (props) => (
  <Text {...props} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={SMALLEST_SCALE} />
);
