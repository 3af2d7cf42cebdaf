import type { Notification } from 'expo-notifications';
import type { NotificationData } from './types';

export const textsOf = (fields: object): NotificationData =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => typeof value === 'string'));

/** The push behind a notification, if any: the system's events and tray hold the app's own ones, too. */
export function asPush({ request: { trigger } }: Notification) {
  return trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
}

/** A push has its data in the trigger: on iOS as the payload, on Android in the message, unless the system showed it. */
export function dataOf(notification: Notification): NotificationData {
  const { payload, remoteMessage } = asPush(notification) ?? {};
  return textsOf(payload ?? remoteMessage?.data ?? notification.request.content.data ?? {});
}
