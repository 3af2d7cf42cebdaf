import * as notifications from 'expo-notifications';
import { appState } from '../appState';
import type { Push, PushMessage } from './types';

const isPush = ({ request }: notifications.Notification) =>
  !!request.trigger && 'type' in request.trigger && request.trigger.type === 'push';

function read({ request: { content, trigger } }: notifications.Notification): PushMessage {
  const remote = trigger && 'remoteMessage' in trigger ? trigger.remoteMessage : undefined;
  const { title, body } = remote ? (remote.notification ?? {}) : content;
  return {
    notification: title || body ? { title: title ?? undefined, body: body ?? undefined } : undefined,
    data: (remote?.data ?? content.data ?? undefined) as PushMessage['data'],
  };
}

/** The system's one stream of arrivals holds the app's own notifications too. */
const onArrival = (inForeground: boolean, listener: (message: PushMessage) => void) => {
  const subscription = notifications.addNotificationReceivedListener((notification) => {
    if (isPush(notification) && (appState.current === 'active') === inForeground)
      listener(read(notification));
  });
  return () => subscription.remove();
};

export const push: Push = {
  async token() {
    const { data } = await notifications.getDevicePushTokenAsync();
    return String(data);
  },
  forgetToken: () => notifications.unregisterForNotificationsAsync(),
  onMessage: (listener) => onArrival(true, listener),
  onPressed(listener) {
    const subscription = notifications.addNotificationResponseReceivedListener(({ notification }) => {
      if (isPush(notification)) listener(read(notification));
    });
    return () => subscription.remove();
  },
  async launchMessage() {
    const response = notifications.getLastNotificationResponse();
    notifications.clearLastNotificationResponse();
    return response && isPush(response.notification) ? read(response.notification) : null;
  },
  /** Runs as long as the system keeps the app's process: a process that has ended is not woken for it. */
  handleInBackground: (handler) => void onArrival(false, (message) => void handler(message).catch(() => {})),
};
