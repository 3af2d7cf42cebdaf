import { useEffect, useMemo, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/**
 * Handlers for a list that loads its next page when less than half a screen is left. In a browser the list's
 * own `onEndReached` is not called if the end is reached before the last rows are measured. A list that is
 * mounted but hidden asks when it is shown.
 */
export function useNearEnd(onNearEnd: () => void, isShown = true) {
  const sizes = useRef({ content: 0, view: 0, offset: 0 }).current;
  const [check, handlers] = useMemo(() => {
    const check = () => {
      const { content, view, offset } = sizes;
      if (isShown && content > 0 && view > 0 && content - view - offset < view / 2) onNearEnd();
    };
    const handlers = {
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        sizes.offset = nativeEvent.contentOffset.y;
        check();
      },
      onContentSizeChange(_width: number, height: number) {
        sizes.content = height;
        check();
      },
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        sizes.view = nativeEvent.layout.height;
        check();
      },
    };
    return [check, handlers] as const;
  }, [onNearEnd, isShown, sizes]);

  const wasShown = useRef(isShown);
  useEffect(() => {
    if (!wasShown.current) check();
    wasShown.current = isShown;
  }, [check, isShown]);
  return handlers;
}
