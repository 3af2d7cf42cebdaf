import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

/** A text on one line whose later changes of place and size take `duration` milliseconds. */
export function FloatingText(props: {
  duration: number;
  style: StyleProp<TextStyle>;
  children?: ReactNode;
}): ReactElement;
