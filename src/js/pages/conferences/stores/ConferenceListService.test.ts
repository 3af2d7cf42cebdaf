/** @jest-environment node */

import { runInAction } from 'mobx';
import { navigationTree } from '@/platform/navigation';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { HER_GROUP, LONG_DIALOG, signedInChats } from '../../../../../test/unit/chats';
import { until } from '../../../../../test/unit/until';
import { myConference } from '.';

const OFFICE_CHAT = 27;

const aGroupOfHead = async ({ ask }: Awaited<ReturnType<typeof signedInChats>>) =>
  ask('department', '/conference', { user: [1], title: 'Срочно', type: 'group' });

test('system chats stand before the pages, and a conference that has moved on is not listed twice', async () => {
  const chats = await signedInChats();
  const { list, control } = chats;
  expect(list.conferences.map(({ isSystemChat }) => isSystemChat).lastIndexOf(true)).toBe(1);
  expect(list.conferences).toHaveLength(22);
  await aGroupOfHead(chats);
  await list.nextPage();
  await list.nextPage();
  expect(list.conferences).toHaveLength(28);
  expect(control.requests('/api/conference', 'GET').map(({ query }) => query.offset)).toEqual(['0', '20']);
});

test('a refresh renews the listed objects, and does not take a system chat back to the start of the session', async () => {
  const { list, listed, write, push } = await signedInChats();
  const dialog = listed(LONG_DIALOG);
  await push(OFFICE_CHAT, 'Планёрка отменяется');
  await write(LONG_DIALOG, 'Зайдите');
  await list.updateList();
  expect(list.conferences[2]).toBe(dialog);
  expect(dialog).toMatchObject({ excerpt: 'Зайдите', unread_count: 1 });
  expect(listed(OFFICE_CHAT)).toMatchObject({ excerpt: 'Планёрка отменяется', unread_count: 2 });
});

test('a failed page is told, keeps the list and is asked for again only by the user', async () => {
  const { list, control, errors } = await signedInChats();
  control.answer('/api/conference', 'offline');
  await list.nextPage();
  await list.nextPage();
  expect([list.hasFailed, list.conferences.length, errors.mock.calls.length]).toEqual([true, 22, 1]);
  await list.retry();
  expect([list.hasFailed, list.conferences.length]).toEqual([false, 28]);
});

test.each([
  { case: 'of another, closed', by: 'department', open: false, unread: 1, held: 0, notified: 1 },
  { case: 'of another, open', by: 'department', open: true, unread: 1, held: 1, notified: 0 },
  {
    case: 'of another, open beneath a card',
    by: 'department',
    open: true,
    top: 'card',
    unread: 1,
    held: 1,
    notified: 1,
  },
  { case: 'her own, closed', by: 'agent', open: false, unread: 0, held: 0, notified: 1 },
  { case: 'her own, open', by: 'agent', open: true, unread: 0, held: 0, notified: 0 },
])('a pushed message $case', async ({ by, open, top = 'chat', unread, held, notified }) => {
  runInAction(() => {
    navigationTree.stacks = [{ top: { id: top } } as (typeof navigationTree.stacks)[number]];
  });
  const { list, listed, write, shown } = await signedInChats();
  const dialog = listed(LONG_DIALOG);
  if (open) dialog.startConference('chat');
  const message = await write(LONG_DIALOG, 'Зайдите', by);
  await list.onNewMessageReceived({ conference_id: LONG_DIALOG, message, data: { tag: 'one' } });
  await until(() => shown.mock.calls.length === notified);
  expect(dialog).toMatchObject({ excerpt: 'Зайдите', unread_count: unread });
  expect(dialog.excerpt_updated_at?.date).toBe(message.created_at.date);
  expect(dialog.messages).toHaveLength(held);
  for (const [notification] of shown.mock.calls)
    expect(notification).toMatchObject({
      title: `Новое сообщение от ${message.author?.fio}`,
      data: { tag: 'one' },
    });
});

test('pushes for an unknown conference list it once and count once, also beside a slow refresh', async () => {
  const chats = await signedInChats();
  const { list, control, write, ask } = chats;
  const data = await ask('agent', '/conference');
  const { id } = await aGroupOfHead(chats);
  const messages = [await write(id, 'Раз'), await write(id, 'Два')];
  const send = globalThis.fetch;
  const receive = () =>
    Promise.all(messages.map((message) => list.onNewMessageReceived({ conference_id: id, message })));
  // The answer was created before the group, but arrives after the group was loaded.
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async () => {
    globalThis.fetch = send;
    await receive();
    return Response.json({ data });
  });
  await list.updateList();
  expect(list.conferences.filter((one) => one.id === id)).toMatchObject([
    { unread_count: 2, excerpt: 'Два' },
  ]);
  expect(control.requests(`/conference/${id}/messages`)[0]?.query).toEqual({});
});

test('a conference opened from a search gets its pushes, and is not turned into another', async () => {
  const chats = await signedInChats();
  const { list, listed, push } = chats;
  const [first, second] = [await aGroupOfHead(chats), await aGroupOfHead(chats)];
  const found = list.addConferenceFromSearch(myConference(first));
  found.startConference('chat');
  await push(second.id, 'Другой группе');
  await push(first.id, 'Этой группе');
  expect(listed(first.id)).toBe(found);
  expect(found.messages.map(({ text }) => text)).toEqual(['Этой группе']);
  expect(found.unread_count).toBe(0);
});

test('writing to a person whose dialog exists gives that dialog, never a group with them', async () => {
  const { list, listed } = await signedInChats();
  const dialog = listed(LONG_DIALOG);
  expect(list.getUserConference({ userId: 5 })).toBeUndefined();
  expect(await list.createDialog({ userId: 2, title: 'Диалог' })).toBe(dialog);
  expect(list.conferences).toHaveLength(22);
});

test('who comes back finds what the system wrote, and what they have open is read', async () => {
  const { list, listed, write, control } = await signedInChats();
  const dialog = listed(LONG_DIALOG);
  dialog.startConference('chat');
  await write(LONG_DIALOG, 'Зайдите');
  await write(OFFICE_CHAT, 'Планёрка отменяется');
  await list.catchUp();
  expect(dialog).toMatchObject({ excerpt: 'Зайдите', unread_count: 0 });
  expect(listed(OFFICE_CHAT).excerpt).toBe('Планёрка отменяется');

  list.clear();
  control.reset();
  await list.catchUp();
  expect(control.log).toEqual([]);
});

test('a conference that comes late opens over no other screen', async () => {
  const { list } = await signedInChats();
  const open = jest
    .spyOn(ApplicationRouteNavigationService, 'handleOpenConference')
    .mockReturnValue(undefined);
  const loading = list.updateList();
  list.setConferenceToOpen(HER_GROUP);
  const inUse = jest.spyOn(navigationTree, 'inUse', 'get').mockReturnValue({ id: 'another' } as never);
  await loading;
  expect([open.mock.calls.length, list.conferenceIdToOpen]).toEqual([0, undefined]);
  inUse.mockRestore();
});

test('a conference that waits to be opened opens when the list has come, but not after a sign-out', async () => {
  const { list, listed } = await signedInChats();
  const open = jest
    .spyOn(ApplicationRouteNavigationService, 'handleOpenConference')
    .mockReturnValue(undefined);
  const before = listed(HER_GROUP);
  list.setConferenceToOpen(99);
  list.clear();
  expect(list).toMatchObject({ conferences: [], conferenceIdToOpen: undefined, fetching: false });

  const loading = list.updateList();
  list.setConferenceToOpen(HER_GROUP);
  expect(open).not.toHaveBeenCalled();
  await loading;
  expect(open).toHaveBeenCalledTimes(1);
  expect(open.mock.calls[0]![0].conference).toBe(listed(HER_GROUP));
  expect(listed(HER_GROUP)).not.toBe(before);
});
