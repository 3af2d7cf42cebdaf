import type { ReactElement, ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

export interface FitTextProps {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

const SMALLEST_FONT = 11;

/** How far a text shrinks before it is cut with "…": smaller letters could not be read. */
export const smallestScale = (fontSize: number) => Math.min(1, Math.max(0.7, SMALLEST_FONT / fontSize));

export const fontSizeOf = (style: FitTextProps['style']) => StyleSheet.flatten(style)?.fontSize ?? 14;

export type FitTextView = (props: FitTextProps) => ReactElement;
