import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface Props {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Turns a list over, so that it begins at the bottom and grows upwards. Its rows turn themselves back with
 * `GlobalStyles.VerticallyInverted`.
 */
export function Inverted(props: Props): ReactElement;
