import { useMemo } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Handlers of a list that grows at its end: they ask for more whenever less than half a screen is left. In a browser,
 * the list's own `onEndReached` stays away when the end is reached before the last rows are counted.
 */
export function useNearEnd(onNearEnd: () => void) {
  return useMemo(() => {
    let content = 0;
    let view = 0;
    let offset = 0;
    const check = () => {
      if (content > 0 && view > 0 && content - view - offset < view / 2) onNearEnd();
    };
    return {
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        offset = nativeEvent.contentOffset.y;
        check();
      },
      onContentSizeChange(_width: number, height: number) {
        content = height;
        check();
      },
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        view = nativeEvent.layout.height;
        check();
      },
    };
  }, [onNearEnd]);
}
