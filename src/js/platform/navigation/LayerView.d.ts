import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ShownComponent } from './Shown';

export interface LayerViewProps {
  /** Something lies over the layer: it is not read aloud, and no key reaches it. */
  beneath: boolean;
  /** The layer is the top one: the focus comes in. */
  holdsFocus: boolean;
  /** What is seen of the layer. The focus returns to where it was on this screen when something was opened over it. */
  screen: ShownComponent | undefined;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws one layer of the screen: the root, a modal or an overlay. */
export function LayerView(props: LayerViewProps): ReactNode;
