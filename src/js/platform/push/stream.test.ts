/** @jest-environment node */
import { openStream } from './stream';

test('a stream that breaks off is opened again until it is closed', async () => {
  // Grants the lock at once, as if no other tab held it.
  const locks = { request: (_name: string, _options: object, work: () => Promise<unknown>) => work() };
  Object.defineProperty(globalThis, 'navigator', { value: { locks }, configurable: true });
  globalThis.document = new EventTarget() as Document;
  const asked = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response());
  jest.useFakeTimers();
  const { close } = openStream('https://agency.test/pushes', 'a-tab');
  // Each empty reply ends at once and a pause of 3000 ms follows, so openings fall at 0, 3000 and
  // 6000 ms: three within 7000.
  await jest.advanceTimersByTimeAsync(7000);
  expect(asked).toHaveBeenCalledTimes(3);
  close();
  await jest.advanceTimersByTimeAsync(7000);
  expect(asked).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
