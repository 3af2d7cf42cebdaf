import * as notifications from 'expo-notifications';
import type { LocalNotifications, NotificationData } from './types';

const isPush = ({ request }: notifications.Notification) =>
  !!request.trigger && 'type' in request.trigger && request.trigger.type === 'push';

/** What Android's system showed by itself carries its tag in the identifier alone. */
const foreignTag = (identifier: string) =>
  /^expo-notifications:\/\/foreign_notifications/.test(identifier)
    ? (new URL(identifier).searchParams.get('tag') ?? undefined)
    : undefined;

let shownInForeground = false;

/** Without this the system keeps back whatever comes while the app is open; pushes the app shows itself. */
function showInForeground() {
  if (shownInForeground) return;
  shownInForeground = true;
  notifications.setNotificationHandler({
    handleNotification: async (notification) => ({
      shouldShowBanner: !isPush(notification),
      shouldShowList: !isPush(notification),
      shouldPlaySound: !isPush(notification),
      shouldSetBadge: false,
    }),
  });
}

export const localNotifications: LocalNotifications = {
  async prepareChannel({ id, name }) {
    await notifications.setNotificationChannelAsync(id, {
      name,
      importance: notifications.AndroidImportance.HIGH,
      enableVibrate: true,
      lockscreenVisibility: notifications.AndroidNotificationVisibility.PUBLIC,
    });
  },
  requestPermission: async () => (await notifications.requestPermissionsAsync()).granted,
  async show({ title, body, data, channelId, color }) {
    showInForeground();
    await notifications.scheduleNotificationAsync({
      content: { title: title ?? null, body: body ?? null, data, color },
      trigger: { channelId },
    });
  },
  async shown() {
    const presented = await notifications.getPresentedNotificationsAsync();
    return presented.map(({ request: { identifier, content } }) => {
      const data = (content.data ?? undefined) as NotificationData | undefined;
      return {
        id: identifier,
        tag: data?.tag ?? foreignTag(identifier),
        title: content.title ?? undefined,
        body: content.body ?? undefined,
        data,
      };
    });
  },
  cancel: ({ id }) => notifications.dismissNotificationAsync(id),
  cancelAll: () => notifications.dismissAllNotificationsAsync(),
  badge: () => notifications.getBadgeCountAsync(),
  async setBadge(count) {
    await notifications.setBadgeCountAsync(Math.max(0, count));
  },
  onPressed(listener) {
    const subscription = notifications.addNotificationResponseReceivedListener(({ notification }) => {
      if (!isPush(notification)) listener((notification.request.content.data ?? {}) as NotificationData);
    });
    return () => subscription.remove();
  },
};
