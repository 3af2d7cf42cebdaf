import { openSound } from './audio.web';

test('a recording may take longer to come than an answer', () => {
  const limit = new AbortController();
  jest.spyOn(AbortSignal, 'timeout').mockReturnValue(limit.signal);
  const asked = jest.fn<Promise<Response>, Parameters<typeof fetch>>(() => new Promise(() => {}));
  globalThis.fetch = asked;
  openSound({ url: '/upload/1', headers: {} }, { onPosition() {}, onEnd() {}, onError() {} });
  limit.abort();
  expect(asked.mock.lastCall![1]!.signal!.aborted).toBe(false);
});
