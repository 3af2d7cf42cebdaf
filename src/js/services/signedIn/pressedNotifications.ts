import { afterInteractions } from '@/platform/interactions';
import { localNotifications, type NotificationData } from '@/platform/localNotifications';
import { configurations } from '@/services/scripts';
import { ApplicationRouteNavigationService } from './ApplicationRouteNavigationService';

/** Opens what pressed notifications are about, the one that launched the app included. Returns a disposer. */
export function openPressedNotifications(): () => void {
  async function open(data: NotificationData) {
    // The press may come before the configurations. If these cannot be loaded, the opening reports it.
    await configurations()
      .load()
      .catch(() => {});
    await ApplicationRouteNavigationService.handlePressedNotification({ data });
  }
  const end = localNotifications.onPressed((data) => void open(data));
  const missed = localNotifications.takeMissedPress();
  if (missed) afterInteractions(() => void open(missed));
  return end;
}
