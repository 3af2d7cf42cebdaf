import { requireNativeModule } from 'expo';
import * as notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';
import { takeTurns } from '@/utils/takeTurns';
import { appState } from '../appState';
import { asPush, dataOf, textsOf } from './notification';
import type { Push, PushMessage } from './types';

function read(notification: notifications.Notification): PushMessage {
  const remote = asPush(notification)?.remoteMessage;
  const { title, body } = remote ? (remote.notification ?? {}) : notification.request.content;
  return {
    notification: title || body ? { title: title ?? undefined, body: body ?? undefined } : undefined,
    data: dataOf(notification),
  };
}

const BACKGROUND_TASK = 'background-messages';
const listeners = new Set<(message: PushMessage) => void>();
let waken: (message: PushMessage) => Promise<void> = async () => {};

// The system may start the app for this task alone, so the task is defined as soon as the script loads.
defineTask<notifications.NotificationTaskPayload>(BACKGROUND_TASK, async ({ data }) => {
  if (!data || 'actionIdentifier' in data) return;
  const { notification, data: payload, aps } = data;
  // The background task only counts the notifications that the system shows.
  const message = { notification: notification ? {} : undefined, data: textsOf(payload) };
  if (appState.current === 'background') return waken(message);
  // The task also runs in the foreground. There the listener gets all pushes but the silent ones of iOS.
  if (aps && !notification) for (const listener of listeners) listener(message);
});

/**
 * Used directly, because in the library's script all calls wait for the answer to the first one. An iPhone
 * does not answer until it reaches Apple, and never if the app has unregistered meanwhile.
 */
const device = requireNativeModule<{
  getDevicePushTokenAsync(): Promise<string>;
  unregisterForNotificationsAsync(): Promise<void>;
}>('ExpoPushTokenManager');

/** In parallel Android could return a token that is just being deleted. An iPhone keeps the order itself. */
const inTurn = takeTurns();
const ask = <T>(question: () => Promise<T>) => (Platform.OS === 'android' ? inTurn(question) : question());

export const push: Push = {
  token: () => ask(() => device.getDevicePushTokenAsync()),
  forgetToken: () => ask(() => device.unregisterForNotificationsAsync()),
  onMessage(listener) {
    const subscription = notifications.addNotificationReceivedListener((notification) => {
      if (asPush(notification)) listener(read(notification));
    });
    listeners.add(listener);
    return () => {
      subscription.remove();
      listeners.delete(listener);
    };
  },
  handleInBackground(handler) {
    waken = handler;
    void notifications.registerTaskAsync(BACKGROUND_TASK).catch(() => {});
  },
};
