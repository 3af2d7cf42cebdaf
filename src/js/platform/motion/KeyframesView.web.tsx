import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { KeyframesView as Declared, Movement } from './KeyframesView';

const reduced = typeof matchMedia === 'function' ? matchMedia('(prefers-reduced-motion: reduce)') : undefined;
export const useReducedMotion = () => reduced?.matches ?? false;

const styles = new WeakMap<Movement, ViewStyle>();

/** The browser's own animations: a library for the same would be most of the first script. */
function styleOf(movement: Movement) {
  const { keyframes, duration, curve = 'ease-out', endless } = movement;
  const style =
    styles.get(movement) ??
    StyleSheet.create({
      moving: {
        animationKeyframes: keyframes,
        animationDuration: `${duration}ms`,
        animationTimingFunction: typeof curve === 'string' ? curve : `cubic-bezier(${curve})`,
        animationIterationCount: endless ? 'infinite' : 1,
        animationFillMode: 'both',
      } as ViewStyle,
    }).moving;
  styles.set(movement, style);
  return style;
}

export const KeyframesView: typeof Declared = ({ movement, style, ...rest }) => (
  <View {...rest} style={[style, movement && styleOf(movement)]} />
);
