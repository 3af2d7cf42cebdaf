import type { ReactElement, ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

export interface FitTextProps {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

/** How far a text shrinks before it is cut with "…": smaller letters could not be read. */
export const SMALLEST_SCALE = 0.7;

export type FitTextView = (props: FitTextProps) => ReactElement;
