import { useEffect } from 'react';
import { push } from '@/platform/push';
import { configurations } from '@/services/scripts';
import { foregroundPushes } from './ports';
import { openPressedNotifications } from './pressedNotifications';

/** The stores that receive messages are loaded with the configurations, which may come after a message. */
const receivePushes = () =>
  push.onMessage((message) =>
    configurations()
      .load()
      .then(
        () => foregroundPushes().receive(message),
        () => {},
      ),
  );

/** Receives pushes and presses on notifications while the calling screen is mounted. */
export function useRemoteNotificationService() {
  useEffect(receivePushes, []);
  useEffect(openPressedNotifications, []);
}
