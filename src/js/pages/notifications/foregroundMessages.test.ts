import { runInAction } from 'mobx';
import { communicationsListChatService, conferenceListService } from '@/pages/conferences';
import { localNotifications } from '@/platform/localNotifications';
import { navigationTree } from '@/platform/navigation';
import { RemoteNotificationService, receiveBackgroundMessage } from '@/services/notifications';
import { receiveForegroundMessage } from './foregroundMessages';

const TAGS = ['communications:12', 'communications:123', 'bid:5', undefined];
const notification = { title: 'Заголовок', body: 'Текст' };

const tags = async () => (await localNotifications.shown()).map(({ tag }) => tag);

beforeEach(() => {
  jest.restoreAllMocks();
  window.pushChannel = { shown: TAGS.map((tag, index) => ({ id: `shown-${index}`, tag })), badge: 4 };
});

test.each([
  {
    case: 'a tag',
    take: () => receiveForegroundMessage({ data: { tag: 'communications:12' } }),
    left: TAGS.slice(2),
  },
  { case: 'no tag', take: () => receiveForegroundMessage({}), left: [undefined] },
  { case: 'no tag in the background', take: () => receiveBackgroundMessage({}), left: TAGS },
  {
    case: 'the tag of all',
    take: () => receiveBackgroundMessage({ data: { tag: 'x:clear_all_notifications' } }),
    left: [],
  },
  {
    case: 'an opened chat',
    take: () => RemoteNotificationService.cancelNotification('communications:12'),
    left: TAGS.slice(1),
  },
])('what is taken back for $case leaves the icon too', async ({ take, left }) => {
  await take();
  expect(await tags()).toEqual(left);
  expect(await localNotifications.badge()).toBe(left.length);
});

test('pushes that come together all count, and those without a title are not shown', async () => {
  const show = jest.spyOn(RemoteNotificationService, 'showDefaultNotification');
  await Promise.all([1, 2, 3].map(() => receiveForegroundMessage({ notification: { body: 'Текст' } })));
  expect(await localNotifications.badge()).toBe(7);
  expect(show).not.toHaveBeenCalled();
});

const ofChat = (id: number) =>
  JSON.stringify({ notification_type: 'chat_with_client', context: { id }, message: {} });
const [OPEN, CLOSED, UNREADABLE, COVERED] = [1, 2, 3, 4];

test.each([
  { case: 'a record', payload: '{"context":{"id":5}}', shown: 'whole' },
  { case: 'no JSON', payload: '{', shown: 'tag' },
  { case: 'no object', payload: 'null', shown: 'tag' },
  {
    case: 'a conference',
    payload: '{"conference":{"id":[1]},"notification_type":"chat_with_client"}',
    shown: 'not',
  },
  { case: 'a conference without a number', payload: '{"conference":{"id":["1"]}}', shown: 'not' },
  { case: 'an open client chat', payload: ofChat(OPEN), shown: 'not' },
  { case: 'a client chat beneath another screen', payload: ofChat(COVERED), shown: 'whole' },
  { case: 'a closed client chat', payload: ofChat(CLOSED), shown: 'whole' },
  { case: 'a client chat that cannot be read', payload: ofChat(UNREADABLE), shown: 'whole' },
] as const)('a push with $case is shown: $shown', async ({ payload, shown }) => {
  const show = jest.spyOn(RemoteNotificationService, 'showDefaultNotification').mockResolvedValue();
  const toConference = jest.spyOn(conferenceListService, 'onNewMessageReceived').mockResolvedValue();
  jest
    .spyOn(communicationsListChatService, 'onClientMessage')
    .mockImplementation((id) =>
      id === UNREADABLE ? Promise.reject({ status: 500 }) : Promise.resolve(id === OPEN || id === COVERED),
    );
  const top = { name: 'CommunicationChatPage', passProps: { type: 'id', id: OPEN } };
  runInAction(() => {
    navigationTree.stacks = [{ top } as unknown as (typeof navigationTree.stacks)[number]];
  });
  const data = { tag: 'tag', payload };
  await receiveForegroundMessage({ notification, data });
  const calls = {
    whole: [[{ ...notification, data }]],
    tag: [[{ ...notification, data: { tag: 'tag' } }]],
    not: [],
  };
  expect(show.mock.calls).toEqual(calls[shown]);
  expect(toConference).toHaveBeenCalledTimes(payload.includes('[1]') ? 1 : 0);
});
