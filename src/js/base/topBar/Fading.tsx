import { type ReactNode, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeOut, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const DURATION = 200;
const leaving = FadeOut.duration(DURATION);

/**
 * Fades its content in when it is drawn and out when it goes. The library's own way in hides the view at first, and a
 * hidden field cannot take the focus.
 */
export function Fading({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.value = withTiming(1, { duration: DURATION });
  }, [opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View exiting={leaving} style={style}>
      <Animated.View style={fade}>{children}</Animated.View>
    </Animated.View>
  );
}
