import type { ReactNode } from 'react';
import type { DimensionValue, StyleProp, ViewProps, ViewStyle } from 'react-native';

export interface Keyframe {
  opacity?: number;
  transform?: (
    | { translateX: DimensionValue }
    | { translateY: DimensionValue }
    | { rotate: string }
    | { scale: number }
  )[];
}

export interface Movement {
  /** Styles by percentage of the time, "0%" to "100%". An animation is made once and kept. */
  readonly keyframes: Readonly<Record<`${number}%`, Keyframe>>;
  readonly duration: number;
  readonly curve?: 'linear' | 'ease-out' | readonly [number, number, number, number];
  readonly endless?: boolean;
}

interface Props extends Omit<ViewProps, 'style'> {
  /** The movement; without one the view stays where its style puts it. */
  movement: Movement | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Animates by fixed keyframes, off the JS thread. */
export function KeyframesView(props: Props): ReactNode;

export function useReducedMotion(): boolean;
