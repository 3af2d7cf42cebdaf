import type { ReactNode } from 'react';
import type { TextProps, TextStyle, ViewProps } from 'react-native';

export interface Transition {
  /** The properties of the style that glide to each new value. The first value is taken at once. */
  readonly of: readonly (keyof TextStyle)[];
  readonly duration: number;
  readonly delay?: number;
  readonly curve?: 'linear' | 'ease-out' | 'ease-in-out';
}

/** Draws whatever style it is given; a change of it takes time. */
export function TransitionView(props: ViewProps & { transition: Transition }): ReactNode;
export function TransitionText(props: TextProps & { transition: Transition }): ReactNode;
