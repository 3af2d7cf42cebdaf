import { localNotifications } from '@/platform/localNotifications';
import { type PushMessage, push } from '@/platform/push';

const CLEAR_ALL = 'clear_all_notifications';

/** A message that arrives while the person is elsewhere: it counts, or takes back what was shown before. */
export async function receiveBackgroundMessage({ notification, data }: PushMessage) {
  if (notification) {
    await localNotifications.setBadge((await localNotifications.badge()) + 1);
    return;
  }
  const tag = data?.tag;
  if (!tag) return;
  if (tag.includes(CLEAR_ALL)) {
    await localNotifications.cancelAll();
    await localNotifications.setBadge(0);
    return;
  }
  const shown = await localNotifications.shown();
  for (const one of shown.filter((each) => each.tag?.includes(tag))) {
    await localNotifications.cancel(one);
    await localNotifications.setBadge((await localNotifications.badge()) - 1);
  }
}

export const receiveInBackground = () => push.handleInBackground(receiveBackgroundMessage);
