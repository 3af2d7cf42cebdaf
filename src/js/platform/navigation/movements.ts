import { Dimensions } from 'react-native';
import type { Keyframe, Movement } from '../motion';
import { SLIDE_TIME } from './NavigationTree';
import type { Motion } from './Shown';
import type { ScreenOptions } from './types';

const { width, height } = Dimensions.get('window');
const WIDTH = Math.round(width);
/** How far a covered screen gives way. */
const PARALLAX = -50;

const movement = (from: Keyframe, to: Keyframe): Movement => ({
  keyframes: { '0%': from, '100%': to },
  duration: SLIDE_TIME,
  curve: [0.4, 0, 0.2, 1],
});
const slide = (from: number, to: number) =>
  movement({ transform: [{ translateX: from }] }, { transform: [{ translateX: to }] });
const rise = (from: number, to: number) =>
  movement({ transform: [{ translateY: from }] }, { transform: [{ translateY: to }] });
const fade = (from: number, to: number) => movement({ opacity: from }, { opacity: to });

/** Of every stack: a push is `enter` over `cover`, a pop is `leave` over `uncover`. */
const slideAnimations = {
  enter: slide(WIDTH, 0),
  leave: slide(0, WIDTH),
  cover: slide(0, PARALLAX),
  uncover: slide(PARALLAX, 0),
};

const movements = {
  slide: slideAnimations,
  rise: { enter: rise(height, 0), leave: rise(0, height), cover: undefined, uncover: undefined },
  fade: { enter: fade(0, 1), leave: fade(1, 0), cover: undefined, uncover: undefined },
};

/** From where to where a screen moves; nothing for one that rests. */
export const movementOf = (motion: Motion, animation: ScreenOptions['animation'], reduced: boolean) =>
  motion === 'none' || animation === 'none'
    ? undefined
    : movements[reduced ? 'fade' : (animation ?? 'slide')][motion];
