import { when } from 'mobx';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { navigationTree } from '@/platform/navigation';
import { cacheCompiledCode } from '@/platform/scripts';
import { NavigationService, useComponentId } from '@/services/navigation';

/** By then the counts that came together with the bids' are drawn. */
const DRAW_TIME = 300;
/** A slow answer holds the rest back no longer than this. */
const LONGEST_WAIT = 2000;

/**
 * The desktop's first page has the processor and the connections to itself. The hidden tabs follow when it is
 * filled, and the widgets below it then too, or when the person comes back to the desktop.
 */
export function useFirstPage() {
  const componentId = useComponentId();
  const [isLoaded, setLoaded] = useState(false);
  const [showsRest, setShowsRest] = useState(false);
  const [hiddenTabs] = useState(() => {
    let release = () => {};
    return { due: new Promise<void>((resolve) => (release = resolve)), release };
  });

  useLayoutEffect(() => NavigationService.holdHiddenTabs(hiddenTabs.due), [hiddenTabs]);

  useEffect(() => {
    let stopWaiting = () => {};
    const goOn = () => {
      hiddenTabs.release();
      void cacheCompiledCode(() => navigationTree.calm());
      stopWaiting = when(
        () => navigationTree.visible.some(({ id }) => id === componentId),
        () => setShowsRest(true),
      );
    };
    const timer = setTimeout(goOn, isLoaded ? DRAW_TIME : LONGEST_WAIT);
    return () => {
      clearTimeout(timer);
      stopWaiting();
    };
  }, [isLoaded, hiddenTabs, componentId]);

  return { showsRest, onLoaded: useCallback(() => setLoaded(true), []) };
}
