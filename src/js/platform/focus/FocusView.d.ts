import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** The focus moves in at first and when this changes; without a value, only if the focus is lost. */
  arrival?: string | number;
}

/**
 * A part of a screen that comes and goes. In a browser the keyboard's focus moves into it, and back to the
 * control that opened it when it has gone.
 */
export function FocusView(props: Props): ReactNode;
