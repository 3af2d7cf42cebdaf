import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Fades its content in and out. An input in it can take the focus from the start. */
export function FadingView(props: { children?: ReactNode; style?: StyleProp<ViewStyle> }): ReactNode;
