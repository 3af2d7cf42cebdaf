import type { ComponentProps } from 'react';
import { fadeIn, KeyframesView } from '@/platform/motion';

/** Fades in when it is first drawn; a new `key` makes it do so again. */
export const FadeIn = (props: Omit<ComponentProps<typeof KeyframesView>, 'movement'>) => (
  <KeyframesView movement={fadeIn} {...props} />
);
