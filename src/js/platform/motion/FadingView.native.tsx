import Animated, { FadeOut } from 'react-native-reanimated';
import type { FadingView as Declared } from './FadingView';
import { FADE, fadeIn, filling } from './fade';
import { KeyframesView } from './KeyframesView';

const leaving = FadeOut.duration(FADE);

// The library's entering animation hides the view at first, and a hidden field cannot take the focus.
export const FadingView: typeof Declared = ({ children, style }) => (
  <Animated.View exiting={leaving} style={style}>
    <KeyframesView movement={fadeIn} style={filling}>
      {children}
    </KeyframesView>
  </Animated.View>
);
