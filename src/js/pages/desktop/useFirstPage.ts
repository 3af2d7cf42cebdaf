import { useCallback, useEffect, useState } from 'react';
import { navigationTree } from '@/platform/navigation';
import { cacheCompiledCode } from '@/platform/scripts';
import { EBottomTabId } from '@/services/navigation';
import { startOtherTabs } from './tabServices';

/** A slow answer holds the rest back no longer than this. */
const LONGEST_WAIT = 2500;
/** A pause in which what has loaded is painted first. */
const DRAW_TIME = 50;

const whenSeen = () => navigationTree.whenVisible(EBottomTabId.DESKTOP);

/**
 * The desktop's first page has the processor and the connections to itself. What nobody waits for follows when it is
 * filled, and only while the desktop is seen: the widgets below, the hidden tabs, the browser's code cache.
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
