import type { DimensionValue } from 'react-native';
import type { Keyframe, Movement } from '../motion';
import { SLIDE_TIME } from './NavigationTree';
import type { Motion } from './Shown';
import type { ScreenOptions } from './types';

/** How far a covered screen moves aside. */
const PARALLAX = -50;

const movement = (from: Keyframe, to: Keyframe): Movement => ({
  keyframes: { '0%': from, '100%': to },
  duration: SLIDE_TIME,
  curve: [0.4, 0, 0.2, 1],
});
const slide = (from: DimensionValue, to: DimensionValue) =>
  movement({ transform: [{ translateX: from }] }, { transform: [{ translateX: to }] });
const rise = (from: DimensionValue, to: DimensionValue) =>
  movement({ transform: [{ translateY: from }] }, { transform: [{ translateY: to }] });
const fade = (from: number, to: number) => movement({ opacity: from }, { opacity: to });

/** How screens move in every stack: a push is `enter` over `cover`, a pop is `leave` over `uncover`. */
const slideAnimations = {
  enter: slide('100%', '0%'),
  leave: slide('0%', '100%'),
  cover: slide(0, PARALLAX),
  uncover: slide(PARALLAX, 0),
};

const movements = {
  slide: slideAnimations,
  rise: { enter: rise('100%', '0%'), leave: rise('0%', '100%'), cover: undefined, uncover: undefined },
  fade: { enter: fade(0, 1), leave: fade(1, 0), cover: undefined, uncover: undefined },
};

/** The movement of one screen; nothing for one that rests. */
export const movementOf = (motion: Motion, animation: ScreenOptions['animation'], reduced: boolean) =>
  motion === 'none' || animation === 'none'
    ? undefined
    : movements[reduced ? 'fade' : (animation ?? 'slide')][motion];
