import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LayerViewProps {
  /** Something lies over it: it is not read aloud, and no key reaches it. */
  beneath: boolean;
  /** The focus goes in when it opens, and back to its opener when it has gone. */
  takesFocus?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The root, a modal or an overlay. */
export function LayerView(props: LayerViewProps): ReactNode;
