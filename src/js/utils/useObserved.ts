import { reaction } from 'mobx';
import { useCallback, useSyncExternalStore } from 'react';

/**
 * The value of `read`. Its changes redraw the screen, even if the screen is no observer. `read` must be the
 * same function as long as it reads the same stores, and give a plain value or a cached computed one.
 */
export function useObserved<T>(read: () => T): T {
  const subscribe = useCallback((redraw: () => void) => reaction(read, redraw), [read]);
  return useSyncExternalStore(subscribe, read);
}
