import type { DimensionValue } from 'react-native';
import type { Keyframe, Movement } from '@/platform/motion';

export const TIME_IN = 250;
export const TIME_OUT = 200;

const movement = (from: Keyframe, to: Keyframe, duration: number): Movement => ({
  keyframes: { '0%': from, '100%': to },
  duration,
});
const at = (translateY: DimensionValue): Keyframe => ({ transform: [{ translateY }] });

export const fadeIn = movement({ opacity: 0 }, { opacity: 1 }, TIME_IN);
export const fadeOut = movement({ opacity: 1 }, { opacity: 0 }, TIME_OUT);
/** Slides in from below the screen's edge. */
export const arrival = movement(at('100%'), at('0%'), TIME_IN);
export const between = (from: number, to: number, duration = TIME_OUT) =>
  movement(at(from), at(to), duration);
