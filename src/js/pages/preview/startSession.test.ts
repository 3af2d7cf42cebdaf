/** @jest-environment node */
import { NavigationService, setPreviewRoot, setSignedRoot } from '@/services/navigation';
import { localNotifyService } from '@/services/toasts';
import { initializeDataStore } from '@/stores/initializeData';
import { MainUserStorage, mainUserStore, session } from '@/stores/mainUser';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import type { ForcedAnswer } from '../../../../local-platform/control';
import { grantTokens, openPlatform } from '../../../../test/unit/platform';
import { startSession } from './startSession';

jest.mock('@/services/navigation', () => ({
  setPreviewRoot: jest.fn(async () => {}),
  setSignedRoot: jest.fn(async () => {}),
  NavigationService: { debouncedLogout: jest.fn(async () => {}) },
}));
jest.mock('@/services/toasts', () => ({ localNotifyService: { showError: jest.fn(async () => {}) } }));
jest.mock('@/services/notifications', () => ({
  RemoteNotificationService: { requestPermission: jest.fn(async () => {}), registerDeviceToken: jest.fn() },
}));

beforeEach(() => jest.clearAllMocks());
afterEach(() => {
  jest.useRealTimers();
  session.begin();
});

async function setUp(answer?: ForcedAnswer) {
  const platform = openPlatform();
  const tokens = await grantTokens(platform);
  await MainUserStorage.setUserInfo(tokens);
  if (answer) platform.control.answer('/initialize/data', answer);
  return tokens;
}

test('fills the stores and opens the tabs', async () => {
  const { access_token } = await setUp();
  await startSession(() => true);
  expect(setSignedRoot).toHaveBeenCalledTimes(1);
  expect(mainUserStore).toMatchObject({ id: 1, access_token });
  expect(mainUserInfoStore.user?.fio).toBe('Кузнецова Анна Сергеевна');
  expect(initializeDataStore.getApplicationByAlias('bid')).toMatchObject({ alias: 'bid', title: 'Заявки' });
});

const withoutUser = { status: 200, body: { data: { position: { data: [] }, applications: {} } } };

test.each<{ case: string; answer: ForcedAnswer; toasts: string[] }>([
  { case: 'a refusal, once', answer: 500, toasts: ['Проблемы на сервере'] },
  { case: 'a lost connection', answer: 'offline', toasts: ['Нет соединения с сервером, проверьте интернет'] },
  { case: 'a reply that is no JSON', answer: 'broken', toasts: ['Не удалось прочитать ответ сервера'] },
  {
    case: 'a reply without the user',
    answer: withoutUser,
    toasts: ['Проблемы на сервере'],
  },
])('explains $case, signs out and keeps the tokens', async ({ answer, toasts }) => {
  const tokens = await setUp(answer);
  await startSession(() => true);
  expect(jest.mocked(localNotifyService.showError).mock.calls.flat()).toEqual(toasts);
  expect(NavigationService.debouncedLogout).toHaveBeenCalledTimes(1);
  expect(setSignedRoot).not.toHaveBeenCalled();
  expect(await MainUserStorage.getUserInfo()).toEqual(tokens);
});

const bad: ForcedAnswer = { status: 502, body: '' };
test.each<{ case: string; path?: RegExp; answer: ForcedAnswer; signsIn?: true; starts: number }>([
  { case: 'no connection is followed by another', path: /./, answer: 'offline', starts: 1 },
  { case: 'a gateway in trouble is followed by another', path: /./, answer: bad, starts: 1 },
  { case: 'a platform in trouble is followed by another', answer: 500, starts: 1 },
  { case: 'a page that is no JSON is followed by another', answer: 'broken', starts: 1 },
  { case: 'a refusal ends', answer: 403, starts: 0 },
  { case: 'a reply without the user ends', answer: withoutUser, starts: 0 },
  { case: 'no connection leaves whoever signs in alone', answer: 'offline', signsIn: true, starts: 0 },
])('a start that meets $case', async ({ path = /initialize/, answer, signsIn, starts }) => {
  const platform = openPlatform();
  await MainUserStorage.setUserInfo(await grantTokens(platform));
  const mend = platform.control.answer(path, answer, Number.POSITIVE_INFINITY);
  jest.mocked(NavigationService.debouncedLogout).mockImplementationOnce(async () => session.suspend());
  jest.useFakeTimers();
  const start = startSession(() => true);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(setPreviewRoot).not.toHaveBeenCalled();
  if (signsIn) session.begin();
  mend();
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  await start;
  expect(setPreviewRoot).toHaveBeenCalledTimes(starts);
  expect(session.current !== undefined).toBe(Boolean(starts || signsIn));
});

test('a start that cannot load the tabs signs out as nobody, which keeps the tokens', async () => {
  await setUp();
  jest.mocked(setSignedRoot).mockRejectedValueOnce(new Error('Не удалось открыть экран'));
  await startSession(() => true);
  expect(NavigationService.debouncedLogout).toHaveBeenCalledTimes(1);
  expect(mainUserStore.id).toBeUndefined();
});

test('goes no further once the preview is left', async () => {
  await setUp({ delay: 20 });
  mainUserStore.clear();
  let isWanted = true;
  const start = startSession(() => isWanted);
  setTimeout(() => {
    isWanted = false;
  }, 10);
  await start;
  expect(mainUserStore.id).toBeUndefined();
  expect(setSignedRoot).not.toHaveBeenCalled();
  expect(NavigationService.debouncedLogout).not.toHaveBeenCalled();
});
