import Animated, { type CSSTransitionProperties, useReducedMotion } from 'react-native-reanimated';
import type * as Declared from './transitions';

function useGlide({ of, duration, delay = 0, curve = 'ease-in-out' }: Declared.Transition) {
  return {
    transitionProperty: of,
    transitionDuration: useReducedMotion() ? 0 : duration,
    transitionDelay: delay,
    transitionTimingFunction: curve,
  } as CSSTransitionProperties;
}

export const TransitionView: typeof Declared.TransitionView = ({ transition, style, ...rest }) => (
  <Animated.View {...rest} style={[style, useGlide(transition)]} />
);

export const TransitionText: typeof Declared.TransitionText = ({ transition, style, ...rest }) => (
  <Animated.Text allowFontScaling={false} {...rest} style={[style, useGlide(transition)]} />
);
