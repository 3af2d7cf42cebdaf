import type { Movement } from './KeyframesView';

export const FADE = 200;

export const fadeIn: Movement = {
  keyframes: { '0%': { opacity: 0 }, '100%': { opacity: 1 } },
  duration: FADE,
};
