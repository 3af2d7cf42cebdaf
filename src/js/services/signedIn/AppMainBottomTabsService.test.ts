import { crashReports } from '@/platform/crashReports';
import { AppMainBottomTabsService } from './AppMainBottomTabsService';
import { tabServices } from './ports';

const calls: string[] = [];
const service = (name: string) => ({
  init: () => calls.push(`start ${name}`),
  clear: () => calls.push(`stop ${name}`),
});

tabServices.fill({
  conferenceService: {
    ...service('conferences'),
    updateList: () => Promise.reject({ status: 500, server_error: true }),
  } as never,
  communicationsService: service('chats'),
  metaCommunicationsService: service('unread'),
  taskService: service('tasks'),
  notificationService: {
    init() {
      throw new Error('broken');
    },
  },
});

test('one instance stops what another has started; a service that fails keeps no other from starting', async () => {
  const signOut = new AppMainBottomTabsService();
  signOut.clear();
  expect(calls).toEqual([]);

  new AppMainBottomTabsService({ linkingService: service('links') }).loadAllServices();
  await Promise.resolve();
  expect(calls.splice(0)).toEqual(['start chats', 'start tasks', 'start links', 'start unread']);
  // Each service reports its own failed requests. Only a mistake of the app's code is reported here.
  expect(crashReports.records).toEqual([
    { domain: 'Fault', error: expect.objectContaining({ message: expect.stringContaining('broken') }) },
  ]);

  signOut.clear();
  signOut.clear();
  expect(calls).toEqual(['stop links', 'stop chats', 'stop unread']);
});
