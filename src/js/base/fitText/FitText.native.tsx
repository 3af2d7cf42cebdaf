import { Text } from '@/base/text';
import { type FitTextView, fontSizeOf, smallestScale } from './fitting';

export const FitText: FitTextView = (props) => (
  <Text
    {...props}
    numberOfLines={1}
    adjustsFontSizeToFit
    minimumFontScale={smallestScale(fontSizeOf(props.style))}
  />
);
