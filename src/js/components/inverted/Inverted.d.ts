import type { ReactElement, ReactNode } from 'react';
import type { ScrollViewProps, StyleProp, ViewStyle } from 'react-native';

interface Props {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Inverts a list, so that it starts at the bottom and grows upwards. Its rows flip themselves back with
 * `GlobalStyles.VerticallyInverted`.
 */
export function Inverted(props: Props): ReactElement;

/** The props that a list inside `Inverted` needs. */
export const invertedList: ScrollViewProps;
