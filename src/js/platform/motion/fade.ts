import type { Movement } from './KeyframesView';

export const FADE = 200;

export const fadeIn: Movement = {
  keyframes: { '0%': { opacity: 0 }, '100%': { opacity: 1 } },
  duration: FADE,
};

/** What fades in is as high as the view that fades out around it. */
export const filling = { flexGrow: 1, flexShrink: 1 };
