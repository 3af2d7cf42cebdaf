import { AndroidImportance } from 'expo-notifications';
import { createElement } from 'react';
import { AppState, type AppStateStatus, Platform } from 'react-native';
import { act, create } from 'react-test-renderer';
import { start } from '@/app/start';
import { receiveForegroundMessage } from '@/pages/notifications';
import { deviceInfo } from '@/platform/device';
import { MmkvStorageService } from '@/platform/keyValue';
import { localNotifications } from '@/platform/localNotifications';
import { navigationEvents } from '@/platform/navigation';
import { push } from '@/platform/push';
import { NavigationService } from '@/services/navigation';
import { RemoteNotificationService, receiveBackgroundMessage } from '@/services/notifications';
import { configurations } from '@/services/scripts';
import {
  ApplicationRouteNavigationService,
  foregroundPushes,
  useRemoteNotificationService,
} from '@/services/signedIn';
import { session } from '@/stores/mainUser';
import { system } from './setup/notifications';

const about = (id: number) => ({ tag: `bid:${id}`, payload: JSON.stringify({ context: { id } }) });
const bid = (id: number) => ({ notification: { title: `Заявка ${id}` }, data: about(id) });

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
const settle = () => act(async () => pause(20));
const become = (state: AppStateStatus) => Object.assign(AppState, { currentState: state });

function Session() {
  useRemoteNotificationService();
  return null;
}

let signOut = () => {};
async function signIn() {
  await act(async () => {
    const session = create(createElement(Session));
    signOut = () => act(() => void session.unmount());
  });
  await settle();
}

beforeAll(() => {
  configurations.fill({ load: async () => ({}) });
  foregroundPushes.fill({ receive: receiveForegroundMessage });
});

afterEach(() => jest.restoreAllMocks());

describe.each(['android', 'ios'] as const)('on %s', (os) => {
  let opened: jest.SpyInstance;

  beforeEach(async () => {
    jest.replaceProperty(Platform, 'OS', os as typeof Platform.OS);
    jest.replaceProperty(deviceInfo, 'system', os);
    opened = jest
      .spyOn(ApplicationRouteNavigationService, 'handlePressedNotification')
      .mockResolvedValue(undefined);
    system.reset();
    await localNotifications.setBadge(0);
    become('active');
    push.handleInBackground(receiveBackgroundMessage);
    await settle();
  });

  afterEach(() => signOut());

  test.each(['active', 'inactive'] as const)(
    'a push is shown and counted once while the app is %s',
    async (state) => {
      await signIn();
      become(state);
      system.receive(bid(5));
      await settle();
      expect(system).toMatchObject({ tray: ['Заявка 5'], icon: 1 });
    },
  );

  test('the number goes on where it was when the app ended', async () => {
    await signIn();
    for (const id of [5, 6]) {
      system.receive(bid(id));
      await settle();
      system.endApp();
    }
    expect(system.icon).toBe(2);
  });

  test.each([
    { case: 'a push', shown: 'background', pressed: 'background' },
    { case: "the app's own notification", shown: 'active', pressed: 'background' },
    { case: 'a push that starts the app', shown: 'background', pressed: 'ended' },
    { case: "the app's own notification that starts it", shown: 'active', pressed: 'ended' },
  ] as const)('$case opens its record once', async ({ shown, pressed }) => {
    await signIn();
    become(shown);
    for (const id of [5, 6]) system.receive(bid(id));
    await settle();
    if (pressed === 'ended') {
      signOut();
      system.endApp();
    }
    become('active');
    system.press('Заявка 5');
    if (pressed === 'ended') await signIn();
    await settle();
    expect(opened.mock.calls).toEqual([[{ data: expect.objectContaining(about(5)) }]]);

    signOut();
    await signIn();
    system.restoreWindow();
    await settle();
    expect(opened).toHaveBeenCalledTimes(1);
    expect(system.tray).toEqual(['Заявка 6']);
  });

  test('who reads one chat keeps the other notifications', async () => {
    become('background');
    for (const id of [5, 6, 7]) system.receive(bid(id));
    await settle();
    become('active');
    await RemoteNotificationService.cancelNotification('bid:6');
    expect(system).toMatchObject({ tray: ['Заявка 5', 'Заявка 7'], icon: 2 });
    await RemoteNotificationService.cancelNotification('');
    expect(system).toMatchObject({ tray: [], icon: 0 });
  });

  test.each(['active', 'background'] as const)(
    'what is read elsewhere goes while the app is %s',
    async (state) => {
      await signIn();
      become('background');
      for (const id of [5, 6]) system.receive(bid(id));
      become(state);
      system.receive({ data: { tag: 'bid:5' } });
      await settle();
      expect(system).toMatchObject({ tray: ['Заявка 6'], icon: 1 });
    },
  );

  test('the first person to sign in is reached, and pushes come with a banner', async () => {
    new MmkvStorageService({ storageName: 'NOTIFICATION_APP_SETTINGS' }).delete('push_token');
    void RemoteNotificationService.registerDeviceToken();
    await settle();
    expect(system.isReached).toBe(true);
    const importance = os === 'android' ? AndroidImportance.HIGH : undefined;
    expect(system.channels.get('default')?.importance).toBe(importance);
  });
});

test('an iPhone that starts the app for a push leaves the session to the person', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const setRoot = jest.spyOn(NavigationService, 'setRoot').mockResolvedValue(undefined as never);
  jest.replaceProperty(deviceInfo, 'system', 'ios');
  start();
  become('background');
  navigationEvents.launched.emit();
  expect(setRoot).not.toHaveBeenCalled();
  for (const [, listener] of listen.mock.calls) listener('active');
  expect(setRoot).toHaveBeenCalledTimes(1);
});

test('who signed out without a connection is forgotten when the app starts again', async () => {
  jest.spyOn(NavigationService, 'setRoot').mockResolvedValue(undefined as never);
  await RemoteNotificationService.registerDeviceToken();
  const forget = jest.spyOn(push, 'forgetToken').mockRejectedValueOnce(new Error('No connection'));
  void RemoteNotificationService.deleteDeviceToken();
  await settle();
  expect(forget).toHaveBeenCalledTimes(1);
  start();
  await settle();
  expect(forget).toHaveBeenCalledTimes(2);
});

test('an iPhone that does not reach Apple keeps neither a sign-out nor the next person waiting', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.replaceProperty(deviceInfo, 'system', 'ios');
  void RemoteNotificationService.registerDeviceToken();
  await settle();
  system.hasPushService = false;
  void RemoteNotificationService.registerDeviceToken();
  await settle();
  void RemoteNotificationService.deleteDeviceToken();
  await settle();
  expect(system.isReached).toBe(false);
  void RemoteNotificationService.registerDeviceToken();
  await settle();
  system.hasPushService = true;
  expect(system.isReached).toBe(true);
});

test('who has signed out before the last person could be forgotten does not register the phone', async () => {
  await RemoteNotificationService.registerDeviceToken();
  const { forgetToken } = push;
  let connect = () => {};
  const connected = new Promise<void>((resolve) => {
    connect = resolve;
  });
  jest.spyOn(push, 'forgetToken').mockImplementation(() => connected.then(forgetToken));
  void RemoteNotificationService.deleteDeviceToken();
  session.begin();
  void RemoteNotificationService.registerDeviceToken();
  await settle();
  session.suspend();
  connect();
  await settle();
  expect(system.isReached).toBe(false);
});
