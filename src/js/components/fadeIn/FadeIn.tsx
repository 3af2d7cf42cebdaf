import type { ComponentProps } from 'react';
import { KeyframesView, type Movement } from '@/platform/motion';

const appearing: Movement = {
  keyframes: { '0%': { opacity: 0 }, '100%': { opacity: 1 } },
  duration: 200,
  curve: 'ease-out',
};

/** Fades in when it is first drawn; a new `key` makes it do so again. */
export const FadeIn = (props: Omit<ComponentProps<typeof KeyframesView>, 'movement'>) => (
  <KeyframesView movement={appearing} {...props} />
);
