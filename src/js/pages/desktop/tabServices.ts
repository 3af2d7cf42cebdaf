import { useEffect, useLayoutEffect } from 'react';
import { navigationEvents } from '@/platform/navigation';
import { EBottomTabId, NavigationService } from '@/services/navigation';
import { useConfigured } from '@/services/scripts';
import { AppMainBottomTabsService, deeplinkingService } from '@/services/signedIn';

/** A first page that does not fill holds the tabs back no longer than this. */
const LONGEST_WAIT = 2500;

let isDue = false;
let drawHiddenTabs = () => {};

/** Starts what keeps the other tabs fed, once for each first tab. */
function startTabServices() {
  if (!isDue) return;
  isDue = false;
  new AppMainBottomTabsService().loadAllServices();
}

/** Called by the desktop when its first page is filled. */
export function startOtherTabs() {
  drawHiddenTabs();
  startTabServices();
}

/**
 * The other tabs leave the processor and the connections to the desktop's first page, until that calls `startOtherTabs`.
 * Their services also start when anything else is opened. The link that opened the app does not wait.
 */
export function useOtherTabs() {
  // A phone has their scripts at hand, and would draw them before the desktop's own widgets.
  useLayoutEffect(() => {
    NavigationService.holdHiddenTabs(
      new Promise<void>((resolve) => {
        drawHiddenTabs = resolve;
      }),
    );
  }, []);
  const isConfigured = useConfigured();
  useEffect(() => {
    if (!isConfigured) return;
    isDue = true;
    deeplinkingService.init();
    const timer = setTimeout(startOtherTabs, LONGEST_WAIT);
    const stop = navigationEvents.appeared.listen(({ componentId }) => {
      if (componentId !== EBottomTabId.DESKTOP) startTabServices();
    });
    return () => {
      isDue = false;
      clearTimeout(timer);
      stop();
    };
  }, [isConfigured]);
}
