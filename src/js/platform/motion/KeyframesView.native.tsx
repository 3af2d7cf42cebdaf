import Animated, { type CSSAnimationKeyframes, cubicBezier } from 'react-native-reanimated';
import type { KeyframesView as Declared, Movement } from './KeyframesView';

export { useReducedMotion } from 'react-native-reanimated';

const styleOf = ({ keyframes, duration, curve = 'ease-out', endless }: Movement) => ({
  animationName: keyframes as CSSAnimationKeyframes,
  animationDuration: duration,
  animationTimingFunction: typeof curve === 'string' ? curve : cubicBezier(...curve),
  animationIterationCount: endless ? ('infinite' as const) : 1,
  animationFillMode: 'both' as const,
});

export const KeyframesView: typeof Declared = ({ movement, style, ...rest }) => (
  <Animated.View {...rest} style={[style, movement && styleOf(movement)]} />
);
