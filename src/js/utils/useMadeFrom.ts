import { comparer } from 'mobx';
import { useRef } from 'react';

/** Lazily derives a value from a list, and again only when the list's members have changed. */
export function useMadeFrom<Item, Made>(items: readonly Item[], make: (items: readonly Item[]) => Made) {
  const last = useRef<{ items: readonly Item[]; made: Made }>(undefined);
  return (): Made => {
    if (!last.current || !comparer.shallow(last.current.items, [...items])) {
      last.current = { items: [...items], made: make(items) };
    }
    return last.current.made;
  };
}
