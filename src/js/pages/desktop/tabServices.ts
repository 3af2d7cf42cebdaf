import { useEffect, useLayoutEffect } from 'react';
import { navigationEvents } from '@/platform/navigation';
import { EBottomTabId, NavigationService } from '@/services/navigation';
import { useConfigured } from '@/services/scripts';
import { AppMainBottomTabsService, deeplinkingService } from '@/services/signedIn';

/** How long the other tabs wait at most for the desktop's first page. */
const LONGEST_WAIT = 2500;

let isDue = false;
let drawHiddenTabs = () => {};

/** Starts the services behind the other tabs, once each time the first tab is created. */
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
 * The other tabs wait until the desktop calls `startOtherTabs`, since its first page needs the processor and
 * the connections. Their services also start when any other screen is opened. The link that opened the app
 * does not wait.
 */
export function useOtherTabs() {
  // On a phone their scripts are already there, so they would be drawn before the desktop's own widgets.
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
