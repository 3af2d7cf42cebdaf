import { createContext, useContext, useEffect, useId, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';

/** What holds a sheet in its place. Without anything there, a finger that pulls down moves the sheet. */
export const SheetHoldersContext = createContext(new Set<string>());

/** Holds the sheet, or lets it go. */
export function useHoldSheet() {
  const holders = useContext(SheetHoldersContext);
  const id = useId();
  // A search replaces a list, also one that has been scrolled.
  useEffect(() => () => void holders.delete(id), [holders, id]);
  return (isHeld: boolean) => void (isHeld ? holders.add(id) : holders.delete(id));
}

// Lets the browser scroll only in the direction that has room; the other direction drags the sheet.
const atTopStyle = { touchAction: 'pan-down' } as ViewStyle;

/** Settings for the list of a sheet: it scrolls only when it does not fit, and works together with the sheet's drag. */
export function useSheetScroll() {
  const holdSheet = useHoldSheet();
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
      const isScrolled = nativeEvent.contentOffset.y > 0;
      holdSheet(isScrolled);
      setAtTop(!isScrolled);
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height),
    onContentSizeChange: (_width: number, height: number) => setContent(height),
  } as const;
}
