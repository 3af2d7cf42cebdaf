import { useMemo, useRef } from 'react';
import type { FlatList } from '@/base/flatList';

/** The time in milliseconds until a sent message has its row. */
const SCROLL_DELAY = 200;

/** The ref of a `MessageList`, and the scrolls to its newest message. */
export function useNewestEnd<T>() {
  const list = useRef<FlatList<T>>(null);
  return useMemo(() => {
    const toNewest = () => list.current?.scrollToOffset({ offset: 0, animated: true });
    return { list, toNewest, showSent: () => void setTimeout(toNewest, SCROLL_DELAY) };
  }, []);
}
