import { localNotifications } from '@/platform/localNotifications';
import type { PushMessage } from '@/platform/push';
import { takeTurns } from '@/utils/takeTurns';

const CLEAR_ALL = 'clear_all_notifications';

/** The badge is read and then written: of messages that come together, one would not be counted. */
const inTurn = takeTurns();

const changeBadge = async (by: number) =>
  localNotifications.setBadge((await localNotifications.badge()) + by);

/** Takes the shown notifications whose tag fits out of the tray, and off the app's icon. */
export const cancelTagged = (fits: (tag: string) => boolean) =>
  inTurn(async () => {
    for (const one of await localNotifications.shown()) {
      if (!one.tag || !fits(one.tag)) continue;
      await localNotifications.cancel(one);
      await changeBadge(-1);
    }
  });

/** A message that is meant to be shown counts on the app's icon; any other takes back what was shown before. */
export function keepTrayInStep({ notification, data }: PushMessage) {
  if (notification) return inTurn(() => changeBadge(1));
  const tag = data?.tag ?? '';
  if (!tag.includes(CLEAR_ALL)) return cancelTagged((shown) => shown.includes(tag));
  return inTurn(async () => {
    await localNotifications.cancelAll();
    await localNotifications.setBadge(0);
  });
}

/** The system shows it by itself. Here a message that names no tag takes nothing back. */
export async function receiveBackgroundMessage(message: PushMessage) {
  if (message.notification || message.data?.tag) await keepTrayInStep(message);
}
