import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Following } from '@/platform/motion/scrolling';

/** The height of the row that stays, without the safe area above it. */
export const TOP_ROW_HEIGHT = 52;

/** With the list, the expanded block scrolls under the top row, which then shows the compact texts. */
export function useTabBarAnimation() {
  const { top } = useSafeAreaInsets();
  const [expandedHeight, setExpandedHeight] = useState(0);
  const onLayout = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) =>
      setExpandedHeight(Math.max(0, nativeEvent.layout.height - top - TOP_ROW_HEIGHT)),
    [top],
  );

  // Until the block is measured, nothing moves.
  const height = expandedHeight || Number.MAX_SAFE_INTEGER;
  const passing: Following = {
    opacity: { from: [0, 0.6 * height], to: [1, 0] },
    translateY: { from: [0, height], to: [0, -height] },
  };
  const appearing: Following = { opacity: { from: [0.6 * height, height], to: [0, 1] } };
  return { onLayout, passing, appearing };
}
