/** @jest-environment node */
import { Keyboard } from 'react-native';
import { tellOthers } from '@/platform/instances';
import { localNotifications } from '@/platform/localNotifications';
import { setPreviewRoot } from '@/services/navigation';
import { MainUserStorage, mainUserStore } from '@/stores/mainUser';
import { SigninFormService } from './SigninFormService';

jest.mock('@/platform/instances', () => ({ tellOthers: jest.fn() }));
jest.mock('@/services/navigation', () => ({ setPreviewRoot: jest.fn(async () => {}) }));

jest.spyOn(Keyboard, 'dismiss').mockImplementation();
const requests = jest.fn<Promise<Response>, [string, RequestInit]>();

function filled({ username = 'agent@example.ru', password = 'parol123' } = {}) {
  const form = new SigninFormService();
  form.handleSetValue('username')(username);
  form.handleSetValue('password')(password);
  return form;
}

beforeEach(() => {
  jest.clearAllMocks();
  globalThis.fetch = requests as unknown as typeof globalThis.fetch;
  requests.mockImplementation(async () => Response.json({ access_token: 'a' }));
});

test.each([
  { username: '', error: 'Заполните поле' },
  { username: 'почта', error: 'Неверный email' },
  { username: 'a@b', error: 'Неверный email' },
  { username: ' agent@example.ru ', error: '' },
])('the e-mail "$username" is judged once its field is left', ({ username, error }) => {
  const form = filled({ username });
  expect(form.fieldsMap.username.errorMessage).toBeUndefined();
  form.onValidationNeed('username')();
  expect(form.fieldsMap.username.errorMessage).toBe(error);
  expect(form.isReadyToSubmit).toBe(Boolean(error));
});

test.each([
  {
    case: 'wrong credentials',
    reply: () => Response.json({}, { status: 401 }),
    error: 'Неверный логин или пароль',
    blocked: true,
  },
  {
    case: 'a message',
    reply: () => Response.json({ message: 'Учётная запись закрыта' }, { status: 403 }),
    error: 'Учётная запись закрыта',
    blocked: false,
  },
  {
    case: 'no message',
    reply: () => Response.json({}, { status: 500 }),
    error: 'Проблемы на сервере',
    blocked: false,
  },
  {
    case: 'no JSON',
    reply: () => new Response('<html>', { status: 502 }),
    error: 'Не удалось прочитать ответ сервера',
    blocked: false,
  },
  {
    case: 'no connection',
    reply: () => {
      throw new TypeError('Failed to fetch');
    },
    error: 'Нет соединения с сервером, проверьте интернет',
    blocked: false,
  },
])('$case: the message stands under the e-mail until someone types', async ({ reply, error, blocked }) => {
  requests.mockImplementation(async () => reply());
  const form = filled();
  await form.submit();
  expect(form.fieldsMap.username.errorMessage).toBe(error);
  expect(form.fieldsMap.password.errorMessage).toBe('');
  // Only a refused e-mail and password would be refused again.
  expect(form.isReadyToSubmit).toBe(blocked);
  expect(form.loading).toBe(false);
  form.handleSetValue('password')('another');
  expect(form.fieldsMap.username.errorMessage).toBe('');
  expect(setPreviewRoot).not.toHaveBeenCalled();
});

test('two quick presses send one request, and the session is stored before the preview or another tab begins it', async () => {
  const form = filled({ username: ' agent@example.ru ' });
  const storedFirst: unknown[] = [];
  const begin = async () => void storedFirst.push(await MainUserStorage.getUserInfo());
  jest.mocked(setPreviewRoot).mockImplementation(begin);
  jest.mocked(tellOthers).mockImplementation(begin);
  await Promise.all([form.submit(), form.submit()]);
  expect(requests).toHaveBeenCalledTimes(1);
  expect(JSON.parse(String(requests.mock.calls[0]![1].body))).toMatchObject({ username: 'agent@example.ru' });
  expect(storedFirst).toMatchObject([{ access_token: 'a' }, { access_token: 'a' }]);
  expect(setPreviewRoot).toHaveBeenCalledWith({ fromAuthScreen: true });
});

test('whoever signs in finds no notification of the person before', async () => {
  const shown = jest.spyOn(localNotifications, 'cancelAll');
  await filled().submit();
  expect(shown).toHaveBeenCalled();
});

test('a session that cannot be stored says so', async () => {
  jest.spyOn(MainUserStorage, 'setUserInfo').mockRejectedValueOnce(new Error('Нет места на устройстве'));
  const form = filled();
  await form.submit();
  expect(form.fieldsMap.username.errorMessage).toBe('Нет места на устройстве');
  expect(mainUserStore.id).toBeUndefined();
  expect(setPreviewRoot).not.toHaveBeenCalled();
});
