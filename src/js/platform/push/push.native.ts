import * as notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { takeTurns } from '@/utils/takeTurns';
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

const BACKGROUND_TASK = 'background-messages';
let waken: (message: PushMessage) => Promise<void> = async () => {};

// The system may start the app for this task alone, so it is named as soon as the script loads.
defineTask<notifications.NotificationTaskPayload>(BACKGROUND_TASK, async ({ data }) => {
  if (!data || 'actionIdentifier' in data) return;
  const { notification, data: payload } = data;
  await waken({
    // The background task only counts the notifications that the system shows.
    notification: notification ? {} : undefined,
    data: payload as PushMessage['data'],
  });
});

/** Overlapping calls share one result, which could be a token that was deleted between them. */
const inTurn = takeTurns();

export const push: Push = {
  async token() {
    const { data } = await inTurn(notifications.getDevicePushTokenAsync);
    return String(data);
  },
  forgetToken: () => inTurn(notifications.unregisterForNotificationsAsync),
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
  handleInBackground(handler) {
    waken = handler;
    void notifications.registerTaskAsync(BACKGROUND_TASK).catch(() => {});
  },
};
