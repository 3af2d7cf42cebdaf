/** @jest-environment node */
import { NetworkService } from '@/services/network';
import { stepsAt } from '@/services/session';
import { MainUserStorage, session } from '@/stores/mainUser';
import { grantTokens, openPlatform } from '../../../../../test/unit/platform';
import { sendFile, sendFileOf } from './sendFile';

test('whoever signs in next does not wait for the uploads of the last session', async () => {
  const path = URL.createObjectURL(new Blob(['text']));
  const upload = { file: { path, name: 'Список.txt', type: 'text/plain' }, fields: [] };
  const send = jest.fn(() => new Promise<never>(() => {}));
  for (let file = 0; file < 5; file++) void sendFile(send, upload);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(send).toHaveBeenCalledTimes(3);
  for (const end of stepsAt('services') ?? []) end();
  expect(await sendFile(async () => ({ data: [7] }), upload)).toEqual({ data: [7] });
});

test('a file whose answer was lost is found, and none is taken for another one of its name', async () => {
  const platform = openPlatform();
  session.begin();
  await MainUserStorage.setUserInfo(await grantTokens(platform));
  const add = () => {
    const file = { path: URL.createObjectURL(new Blob(['a'])), name: 'Скан.txt', type: 'text/plain' };
    return sendFileOf({ alias: 'deal', id: 11 }, new NetworkService().fetch, { file });
  };
  const first = await add();
  platform.control.answer('POST /api/upload', 'lost');
  const second = await add();
  expect(second).toBeGreaterThan(first);
  platform.control.answer('POST /api/upload', 'offline');
  await expect(add()).rejects.toThrow('Нет соединения');
});
