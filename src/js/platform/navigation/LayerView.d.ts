import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ShownComponent } from './Shown';

export interface LayerViewProps {
  /** Whether something lies over the layer. Screen readers and keys then skip it. */
  beneath: boolean;
  /** Whether the layer is the top one. It then gets the focus. */
  holdsFocus: boolean;
  /** The layer's visible screen. When it is uncovered, the focus returns to the control that had it. */
  screen: ShownComponent | undefined;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws one layer of the screen: the root, a modal or an overlay. */
export function LayerView(props: LayerViewProps): ReactNode;
