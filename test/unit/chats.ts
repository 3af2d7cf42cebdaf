import { ConferenceListService } from '@/pages/conferences/stores/ConferenceListService';
import type { MessageRecord } from '@/pages/conferences/stores/records';
import { localNotifications } from '@/platform/localNotifications';
import { localNotifyService } from '@/services/toasts';
import { initializeDataStore } from '@/stores/initializeData';
import { mainUserStore } from '@/stores/mainUser';
import { signedInPlatform } from './platform';

/** Two of the sample conferences. */
export const [LONG_DIALOG, HER_GROUP] = [1, 2];

/** The sample agent's store with its first page, and a way to write to her as the head of her department. */
export async function signedInChats() {
  jest.restoreAllMocks();
  const platform = await signedInPlatform();
  const ask = async (email: string, path: string, body?: object) => {
    const reply = await platform.request(`/api${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { authorization: `Bearer ${platform.signIn(`${email}@example.ru`).access_token}` },
      body: JSON.stringify(body),
    });
    return (await reply.json()).data;
  };
  const session = await ask('agent', '/service/initialize/data');
  initializeDataStore.setInitData(session);
  mainUserStore.setUserData(session.authUser);
  const errors = jest.fn();
  jest.spyOn(localNotifyService, 'showToast').mockImplementation(async ({ type, text }) => {
    if (type === 'error') errors(text);
  });
  const shown = jest.spyOn(localNotifications, 'show').mockResolvedValue();
  const list = new ConferenceListService();
  await list.updateList();

  /** Sends a message, and returns it in the form of a push. */
  const write = async (id: number, text: string, email = 'department'): Promise<MessageRecord> => ({
    ...(await ask(email, `/conference/${id}/send-message`, { message: text, file_ids: [] })),
    status: 'message__sent',
  });
  const push = async (id: number, text: string, email?: string) =>
    list.onNewMessageReceived({ conference_id: id, message: await write(id, text, email) });
  const listed = (id: number) => list.conferences.find((conference) => conference.id === id)!;
  const { control, clientWrites } = platform;
  return { control, clientWrites, list, listed, ask, write, push, errors, shown };
}
