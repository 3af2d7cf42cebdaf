import { localNotifications } from '@/platform/localNotifications';
import type { PushMessage } from '@/platform/push';
import { takeTurns } from '@/utils/takeTurns';

const CLEAR_ALL = 'clear_all_notifications';

/** The badge is read and then written: of messages that come together, one would not be counted. */
const inTurn = takeTurns();

const changeBadge = async (by: number, atLeast = 0) =>
  localNotifications.setBadge(Math.max((await localNotifications.badge()) + by, atLeast));

/** Takes the shown notifications whose tag fits out of the tray, and off the app's icon. */
export const cancelTagged = (fits: (tag: string) => boolean) =>
  inTurn(async () => {
    const shown = await localNotifications.shown();
    let left = shown.length;
    for (const one of shown) {
      if (!one.tag || !fits(one.tag)) continue;
      await localNotifications.cancel(one);
      // The system also shows what was never counted, and a badge of 0 would take that out of the tray as well.
      await changeBadge(-1, --left);
    }
  });

export const emptyTray = () =>
  inTurn(async () => {
    await localNotifications.cancelAll();
    await localNotifications.setBadge(0);
  });

/** A message that is meant to be shown counts on the app's icon; any other takes back what was shown before. */
export function keepTrayInStep({ notification, data }: PushMessage) {
  if (notification) return inTurn(() => changeBadge(1));
  const tag = data?.tag ?? '';
  return tag.includes(CLEAR_ALL) ? emptyTray() : cancelTagged((shown) => shown.includes(tag));
}

/** The system shows it by itself. Here a message that names no tag takes nothing back. */
export async function receiveBackgroundMessage(message: PushMessage) {
  if (message.notification || message.data?.tag) await keepTrayInStep(message);
}
