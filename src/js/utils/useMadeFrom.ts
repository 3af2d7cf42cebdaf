import { comparer } from 'mobx';
import { useRef } from 'react';

/** Makes something of a list when it is first asked for, and again only once the list has other members. */
export function useMadeFrom<Item, Made>(items: readonly Item[], make: (items: readonly Item[]) => Made) {
  const last = useRef<{ items: readonly Item[]; made: Made }>(undefined);
  return (): Made => {
    if (!last.current || !comparer.shallow(last.current.items, [...items])) {
      last.current = { items: [...items], made: make(items) };
    }
    return last.current.made;
  };
}
