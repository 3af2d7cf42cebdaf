import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LayerViewProps {
  /** Something lies over the layer: it is not read aloud, and no key reaches it. */
  beneath: boolean;
  /** The layer is the top one: the focus comes in, to where it was when something was opened over it. */
  holdsFocus: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws one layer of the screen: the root, a modal or an overlay. */
export function LayerView(props: LayerViewProps): ReactNode;
