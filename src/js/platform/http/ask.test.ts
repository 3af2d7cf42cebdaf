/** @jest-environment node */
import { ask } from './ask';

test.each([
  { case: 'a question', body: '{}', isLimited: true },
  { case: 'a form that may hold a file', body: new FormData(), isLimited: false },
])('$case has a time limit: $isLimited', async ({ body, isLimited }) => {
  const sent = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  const limit = new AbortController();
  const timeout = jest.spyOn(AbortSignal, 'timeout').mockReturnValue(limit.signal);
  const { signal } = new AbortController();
  await ask('https://agency.test', { method: 'POST', body, signal });
  limit.abort();
  expect(sent.mock.lastCall![1]!.signal!.aborted).toBe(isLimited);
  sent.mockRestore();
  timeout.mockRestore();
});
