import { communicationsListChatService, conferenceListService } from '@/pages/conferences';
import { navigationTree } from '@/platform/navigation';
import type { PushMessage } from '@/platform/push';
import { reportFault } from '@/services/analytics';
import { keepTrayInStep, RemoteNotificationService } from '@/services/notifications';
import { isChatOn } from '@/services/signedIn';

type ConferenceMessage = Parameters<typeof conferenceListService.onNewMessageReceived>[0]['message'];
type ClientMessage = Parameters<typeof communicationsListChatService.onClientMessage>[1];

type Payload =
  | { conference: { id: unknown[] }; data: ConferenceMessage }
  | { notification_type: 'chat_with_client'; context: { id: number | string }; message: ClientMessage }
  | { notification_type?: never };

function readPayload(text = ''): Payload | undefined {
  try {
    const payload: unknown = JSON.parse(text);
    return payload && typeof payload === 'object' ? payload : undefined;
  } catch {
    return undefined;
  }
}

/** Resolves with whether a store has handled the push, so that it need not be shown as it came. */
async function handOver(payload: Payload, data: PushMessage['data']) {
  if ('conference' in payload) {
    const [conference_id] = payload.conference.id;
    if (typeof conference_id === 'number')
      await conferenceListService.onNewMessageReceived({ conference_id, message: payload.data, data });
    return true;
  }
  if (payload.notification_type !== 'chat_with_client') return false;
  const { id } = payload.context;
  if (!(await communicationsListChatService.onClientMessage(id, payload.message))) return false;
  // Another screen may lie above the open chat: then the user does not see the message.
  const top = navigationTree.currentStack?.top;
  return top !== undefined && isChatOn(top, id);
}

/** Receives a push in the foreground, where the system does not show it. */
export async function receiveForegroundMessage(message: PushMessage) {
  await keepTrayInStep(message).catch((failure) => reportFault('The tray of notifications', failure));
  const { notification, data } = message;
  if (!notification?.title) return;
  const payload = readPayload(data?.payload);
  // What no store has handled is shown as a notification, and a press on it still opens its screen.
  if (payload && (await handOver(payload, data).catch(() => false))) return;
  const tagAlone = data?.tag ? { tag: data.tag } : undefined;
  const { title, body } = notification;
  await RemoteNotificationService.showDefaultNotification({ title, body, data: payload ? data : tagAlone });
}
