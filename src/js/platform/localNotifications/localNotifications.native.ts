import * as notifications from 'expo-notifications';
import { Platform } from 'react-native';
import { openTextStore } from '../keyValue';
import { asPush, dataOf } from '../push/notification';
import type { LocalNotifications } from './types';

/** The tag of a notification that Android itself has shown. It is found only in the identifier. */
const foreignTag = (identifier: string) =>
  /^expo-notifications:\/\/foreign_notifications/.test(identifier)
    ? (new URL(identifier).searchParams.get('tag') ?? undefined)
    : undefined;

let shownInForeground = false;

/** By default the system shows no notifications while the app is open. Pushes are shown by the app itself. */
function showInForeground() {
  if (shownInForeground) return;
  shownInForeground = true;
  notifications.setNotificationHandler({
    handleNotification: async (notification) => ({
      shouldShowBanner: !asPush(notification),
      shouldShowList: !asPush(notification),
      shouldPlaySound: !asPush(notification),
      shouldSetBadge: false,
    }),
  });
}

const store = openTextStore('NOTIFICATIONS');
const BADGE = 'badge';
const PRESSED = 'pressed';
const KNOWN_PRESSES = 50;

/**
 * On Android the library's count is lost with the process, and stays 0 if the home screen supports no badges
 * (BadgeHelper.kt).
 */
const countsItself = () => Platform.OS === 'android';

/** The data of a press, unless it was taken before. */
function take({ notification }: notifications.NotificationResponse) {
  // Else the next user's session would get this press, too.
  notifications.clearLastNotificationResponse();
  // Android repeats a press whenever it restores the window that it opened (ExpoNotificationLifecycleListener.kt).
  const press = `${notification.request.identifier} ${notification.date}`;
  const known = store.get(PRESSED)?.split('\n') ?? [];
  if (known.includes(press)) return undefined;
  store.set(PRESSED, [press, ...known].slice(0, KNOWN_PRESSES).join('\n'));
  return dataOf(notification);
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
    return presented.map((notification) => {
      const { identifier, content } = notification.request;
      const data = dataOf(notification);
      return {
        id: identifier,
        tag: data.tag ?? foreignTag(identifier),
        title: content.title ?? undefined,
        body: content.body ?? undefined,
        data,
      };
    });
  },
  cancel: ({ id }) => notifications.dismissNotificationAsync(id),
  cancelAll: () => notifications.dismissAllNotificationsAsync(),
  badge: async () => (countsItself() ? Number(store.get(BADGE) ?? 0) : notifications.getBadgeCountAsync()),
  async setBadge(count) {
    const badge = Math.max(0, count);
    if (countsItself()) store.set(BADGE, String(badge));
    await notifications.setBadgeCountAsync(badge);
  },
  onPressed(listener) {
    const subscription = notifications.addNotificationResponseReceivedListener((response) => {
      const data = take(response);
      if (data) listener(data);
    });
    return () => subscription.remove();
  },
  takeMissedPress() {
    const response = notifications.getLastNotificationResponse();
    return response ? take(response) : undefined;
  },
};
