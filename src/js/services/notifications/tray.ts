import { localNotifications } from '@/platform/localNotifications';
import type { PushMessage } from '@/platform/push';
import { takeTurns } from '@/utils/takeTurns';

const CLEAR_ALL = 'clear_all_notifications';

/** One change after another: each reads the badge and then writes it, so a parallel one would be lost. */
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
      // The badge stays at least as high as the number of shown notifications: a 0 would remove them all.
      await changeBadge(-1, --left);
    }
  });

export const emptyTray = () =>
  inTurn(async () => {
    await localNotifications.cancelAll();
    await localNotifications.setBadge(0);
  });

/** A message that is shown counts on the app's icon. Any other removes the notifications with its tag. */
export function keepTrayInStep({ notification, data }: PushMessage) {
  if (notification) return inTurn(() => changeBadge(1));
  const tag = data?.tag ?? '';
  return tag.includes(CLEAR_ALL) ? emptyTray() : cancelTagged((shown) => shown.includes(tag));
}

/** The system itself shows the message. In the background a message without a tag removes nothing. */
export async function receiveBackgroundMessage(message: PushMessage) {
  if (message.notification || message.data?.tag) await keepTrayInStep(message);
}
