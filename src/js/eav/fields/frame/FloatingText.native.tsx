import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { useReducedMotion } from '@/platform/motion';
import type { FloatingText as Declared } from './FloatingText';

const moving: CSSTransitionProperties = { transitionProperty: ['top', 'fontSize', 'lineHeight'] };

export const FloatingText: typeof Declared = ({ duration, style, children }) => {
  const still = useReducedMotion();
  return (
    <Animated.Text numberOfLines={1} style={[style, moving, { transitionDuration: still ? 0 : duration }]}>
      {children}
    </Animated.Text>
  );
};
