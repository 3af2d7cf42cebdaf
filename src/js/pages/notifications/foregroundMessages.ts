import { conferenceListService } from '@/pages/conferences';
import type { PushMessage } from '@/platform/push';
import { RemoteNotificationService } from '@/services/notifications';

/** A message that arrives while the person has the app before them: the system does not show it. */
export async function receiveForegroundMessage({ notification, data }: PushMessage) {
  if (!notification?.title) return;
  try {
    const payload = JSON.parse(data?.payload ?? '');
    if (!('conference' in payload))
      return await RemoteNotificationService.showDefaultNotification({ ...notification, data });
    const [conference_id] = payload.conference.id;
    if (typeof conference_id === 'number')
      await conferenceListService.onNewMessageReceived({ conference_id, message: payload.data, data });
  } catch {
    const tagAlone = data?.tag ? { tag: data.tag } : undefined;
    await RemoteNotificationService.showDefaultNotification({ ...notification, data: tagAlone });
  }
}
