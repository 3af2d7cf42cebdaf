import { reaction } from 'mobx';
import { useCallback, useSyncExternalStore } from 'react';

/**
 * What `read` gives, redrawing the screen when it changes, also where the screen observes nothing itself. `read` stays
 * the same for as long as it reads the same stores, and gives a plain value or a computed one that is kept.
 */
export function useObserved<T>(read: () => T): T {
  const subscribe = useCallback((redraw: () => void) => reaction(read, redraw), [read]);
  return useSyncExternalStore(subscribe, read);
}
