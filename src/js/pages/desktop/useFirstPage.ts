import { useCallback, useEffect, useState } from 'react';
import { navigationTree } from '@/platform/navigation';
import { cacheCompiledCode } from '@/platform/scripts';
import { EBottomTabId } from '@/services/navigation';
import { startOtherTabs } from './tabServices';

/** How long everything else waits at most for the first page. */
const LONGEST_WAIT = 2500;
/** A pause in which the loaded data is painted. */
const DRAW_TIME = 50;

const whenSeen = () => navigationTree.whenVisible(EBottomTabId.DESKTOP);

/**
 * Gives the processor and the connections to the desktop's first page. When that is filled, and while the
 * desktop is visible, everything else follows: the lower widgets, the hidden tabs, the browser's code cache.
 */
export function useFirstPage() {
  const [hasBids, setHasBids] = useState(false);
  const [hasDeals, setHasDeals] = useState(false);
  const isLoaded = hasBids && hasDeals;
  const [showsRest, setShowsRest] = useState(false);

  useEffect(() => {
    const goOn = () => {
      startOtherTabs();
      void whenSeen().then(() => setShowsRest(true));
      void cacheCompiledCode(whenSeen);
    };
    const timer = setTimeout(goOn, isLoaded ? DRAW_TIME : LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [isLoaded]);

  return {
    showsRest,
    onBidsLoaded: useCallback(() => setHasBids(true), []),
    onDealsLoaded: useCallback(() => setHasDeals(true), []),
  };
}
