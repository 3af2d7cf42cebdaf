import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** The focus comes into the view with it, and again whenever this changes. Without it, it comes only if it is nowhere. */
  arrival?: string | number;
}

/**
 * A part of a screen that comes and goes. Whoever uses a browser by keys is led into it, and back to where they were once it
 * has gone.
 */
export function FocusView(props: Props): ReactNode;
