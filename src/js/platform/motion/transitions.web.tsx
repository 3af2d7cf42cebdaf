import { Text, View, type ViewStyle } from 'react-native';
import { useReducedMotion } from './KeyframesView';
import type * as Declared from './transitions';

const cssName = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

function useGlide({ of, duration, delay = 0, curve = 'ease-in-out' }: Declared.Transition) {
  return {
    transitionProperty: of.map(cssName).join(),
    transitionDuration: `${useReducedMotion() ? 0 : duration}ms`,
    transitionDelay: `${delay}ms`,
    transitionTimingFunction: curve,
  } as ViewStyle;
}

export const TransitionView: typeof Declared.TransitionView = ({ transition, style, ...rest }) => (
  <View {...rest} style={[style, useGlide(transition)]} />
);

export const TransitionText: typeof Declared.TransitionText = ({ transition, style, ...rest }) => (
  <Text {...rest} style={[style, useGlide(transition)]} />
);
