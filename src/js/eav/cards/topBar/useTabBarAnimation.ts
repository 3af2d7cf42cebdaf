import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Of the row that stays, without the safe area above it. */
export const TOP_ROW_HEIGHT = 52;

/**
 * The list's offset moves the expanded block up under the top row and out of sight; then the compact texts are there.
 */
export function useTabBarAnimation(scrollY: SharedValue<number>) {
  const { top } = useSafeAreaInsets();
  const [expandedHeight, setExpandedHeight] = useState(0);
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) =>
      setExpandedHeight(Math.max(0, nativeEvent.layout.height - top - TOP_ROW_HEIGHT)),
    [top],
  );

  // Before it is measured nothing has moved.
  const height = expandedHeight || Number.MAX_SAFE_INTEGER;
  const animatedStyles = useAnimatedStyle(
    () => ({
      opacity: interpolate(scrollY.value, [0, 0.6 * height], [1, 0], 'clamp'),
      transform: [{ translateY: -Math.min(Math.max(scrollY.value, 0), height) }],
    }),
    [height],
  );
  const appearing = () => {
    'worklet';
    return { opacity: interpolate(scrollY.value, [0.6 * height, height], [0, 1], 'clamp') };
  };
  return {
    onLayout,
    animatedStyles,
    topBarAnimatedStyles: useAnimatedStyle(appearing, [height]),
    animatedSeparator: useAnimatedStyle(appearing, [height]),
  };
}
