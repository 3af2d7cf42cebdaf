/** @jest-environment node */
import { FetchedPictures } from './pictures';

const headers = { Authorization: 'Bearer t' };
const picture = (type = 'image/png') => new Response('picture', { headers: { 'content-type': type } });
const settled = () => new Promise(process.nextTick);

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick'] });
  let made = 0;
  URL.createObjectURL = jest.fn(() => `blob:${++made}`);
  URL.revokeObjectURL = jest.fn();
});

test('a picture is fetched once for all who show it, and given back when nobody does', async () => {
  const request = jest.fn(async () => picture());
  const pictures = new FetchedPictures(request);
  const first = pictures.take('a', 'https://a/1', headers);
  const second = pictures.take('a', 'https://a/1', headers);
  expect(await Promise.all([first.address, second.address])).toEqual(['blob:1', 'blob:1']);
  expect(request.mock.calls).toEqual([['https://a/1', { headers }]]);

  first.release();
  jest.runAllTimers();
  expect(URL.revokeObjectURL).not.toHaveBeenCalled();

  // A row that scrolled away comes back within the time that its picture is kept.
  second.release();
  const third = pictures.take('a', 'https://a/1', headers);
  jest.runAllTimers();
  expect(await third.address).toBe('blob:1');

  third.release();
  jest.runAllTimers();
  await settled();
  expect(URL.revokeObjectURL).toHaveBeenCalledWith('blob:1');
  expect(await pictures.take('a', 'https://a/1', headers).address).toBe('blob:2');
});

test('a refused picture is asked for anew by the next who shows it', async () => {
  const request = jest.fn(async () => new Response('', { status: 500 }));
  const pictures = new FetchedPictures(request);
  await expect(pictures.take('a', 'https://a/1', headers).address).rejects.toThrow('500');
  request.mockResolvedValueOnce(picture());
  expect(await pictures.take('a', 'https://a/1', headers).address).toBe('blob:1');
});

test.each([
  { type: 'image/jpeg', address: 'blob:1' },
  { type: 'image/svg+xml', address: 'data:image/svg+xml;base64,cGljdHVyZQ==' },
  { type: 'text/html', address: 'data:application/octet-stream;base64,cGljdHVyZQ==' },
])('only what can hold no script gets an address of the app: $type', async ({ type, address }) => {
  const pictures = new FetchedPictures(async () => picture(type));
  expect(await pictures.take('a', 'https://a/1', headers).address).toBe(address);
});
