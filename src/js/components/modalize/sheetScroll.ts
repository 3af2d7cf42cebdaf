import { createContext, useContext, useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Where a sheet hears whether its content has to scroll: there a finger moves the list, not the sheet. */
export const SheetScrollContext = createContext<(scrolls: boolean) => void>(() => {});

/** Settings for the list of a sheet: it scrolls only when it does not fit. */
export function useSheetScroll() {
  const report = useContext(SheetScrollContext);
  const [room, setRoom] = useState(0);
  const [content, setContent] = useState(0);
  const scrollEnabled = content > room + 1;
  useEffect(() => report(scrollEnabled), [report, scrollEnabled]);
  return {
    scrollEnabled,
    bounces: false,
    overScrollMode: 'never',
    keyboardShouldPersistTaps: 'handled',
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setRoom(nativeEvent.layout.height),
    onContentSizeChange: (_width: number, height: number) => setContent(height),
  } as const;
}
