import { useEffect } from 'react';
import { push } from '@/platform/push';
import { configurations } from '@/services/scripts';
import { foregroundPushes } from './ports';
import { openPressedNotifications } from './pressedNotifications';

/** A message may come before the stores that take it have, which follow with the configurations. */
const receivePushes = () =>
  push.onMessage((message) =>
    configurations()
      .load()
      .then(
        () => foregroundPushes().receive(message),
        () => {},
      ),
  );

/** Hears arriving and pressed notifications for as long as the calling screen stays. */
export function useRemoteNotificationService() {
  useEffect(receivePushes, []);
  useEffect(openPressedNotifications, []);
}
