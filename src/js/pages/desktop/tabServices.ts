import { useEffect } from 'react';
import { navigationEvents } from '@/platform/navigation';
import { EBottomTabId } from '@/services/navigation';
import { useConfigured } from '@/services/scripts';
import { AppMainBottomTabsService, deeplinkingService } from '@/services/signedIn';

/** A first page that does not fill holds the tabs back no longer than this. */
const LONGEST_WAIT = 2500;

let isDue = false;

/** Starts what keeps the other tabs fed, once for each first tab. */
export function startTabServices() {
  if (!isDue) return;
  isDue = false;
  new AppMainBottomTabsService().loadAllServices();
}

/**
 * The other tabs leave the connections to the desktop's first page, until that calls `startTabServices`, or anything
 * else is opened. The link that opened the app does not wait.
 */
export function useTabServices() {
  const isConfigured = useConfigured();
  useEffect(() => {
    if (!isConfigured) return;
    isDue = true;
    deeplinkingService.init();
    const timer = setTimeout(startTabServices, LONGEST_WAIT);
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
