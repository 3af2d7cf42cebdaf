import type { ReactNode } from 'react';
import type { TextProps, TextStyle, ViewProps } from 'react-native';

export interface Transition {
  /** The properties of the style that change gradually. The first style applies at once. */
  readonly of: readonly (keyof TextStyle)[];
  readonly duration: number;
  readonly delay?: number;
  readonly curve?: 'linear' | 'ease-out' | 'ease-in-out';
}

/** A view that animates the changes of its style. */
export function TransitionView(props: ViewProps & { transition: Transition }): ReactNode;
export function TransitionText(props: TextProps & { transition: Transition }): ReactNode;
