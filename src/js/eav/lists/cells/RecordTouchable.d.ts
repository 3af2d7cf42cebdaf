import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A pressable record without visual feedback. */
export const RecordTouchable: ComponentType<{
  /** Inside lists and sheets that follow the finger by gestures of their own. */
  isGestureWrapper: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}>;
