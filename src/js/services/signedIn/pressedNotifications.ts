import { afterInteractions } from '@/platform/interactions';
import { localNotifications } from '@/platform/localNotifications';
import { push } from '@/platform/push';
import { configurations } from '@/services/scripts';
import { ApplicationRouteNavigationService } from './ApplicationRouteNavigationService';

/** Opens what pressed notifications are about, the one that launched the app included. Returns a disposer. */
export function openPressedNotifications(): () => void {
  async function open(data?: Record<string, string>) {
    // A press may come before the configurations have. If they cannot be loaded, the opening says so.
    await configurations()
      .load()
      .catch(() => {});
    await ApplicationRouteNavigationService.handlePressedNotification({ data });
  }
  const ends = [push.onPressed(({ data }) => open(data)), localNotifications.onPressed(open)];
  void push.launchMessage().then((message) => {
    if (message) afterInteractions(() => void open(message.data));
  });
  return () => {
    for (const end of ends) end();
  };
}
