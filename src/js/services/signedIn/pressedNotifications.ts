import { afterInteractions } from '@/platform/interactions';
import { localNotifications } from '@/platform/localNotifications';
import { push } from '@/platform/push';
import { ApplicationRouteNavigationService } from './ApplicationRouteNavigationService';

/** Opens what pressed notifications are about, the one that launched the app included; the result ends it. */
export function openPressedNotifications(): () => void {
  const open = (data?: Record<string, string>) =>
    void ApplicationRouteNavigationService.handlePressedNotification({ data });
  const ends = [push.onPressed(({ data }) => open(data)), localNotifications.onPressed(open)];
  void push.launchMessage().then((message) => {
    if (message) afterInteractions(() => open(message.data));
  });
  return () => {
    for (const end of ends) end();
  };
}
