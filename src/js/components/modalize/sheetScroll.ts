import { createContext, type RefObject, useContext, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

/** Whether a sheet's list has been scrolled: from its top on, a finger that pulls down moves the sheet. */
export const SheetScrollContext = createContext<RefObject<boolean>>({ current: false });

// Lets the browser scroll only in the direction that has room; the other direction drags the sheet.
const atTopStyle = { touchAction: 'pan-down' } as ViewStyle;

/** Settings for the list of a sheet: it scrolls only when it does not fit, and works together with the sheet's drag. */
export function useSheetScroll() {
  const scrolled = useContext(SheetScrollContext);
  const [room, setRoom] = useState(0);
  const [content, setContent] = useState(0);
  const [atTop, setAtTop] = useState(true);
  return {
    style: atTop ? atTopStyle : undefined,
    scrollEnabled: content > room + 1,
    bounces: false,
    overScrollMode: 'never',
    keyboardShouldPersistTaps: 'handled',
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrolled.current = nativeEvent.contentOffset.y > 0;
      setAtTop(!scrolled.current);
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height),
    onContentSizeChange: (_width: number, height: number) => setContent(height),
  } as const;
}
