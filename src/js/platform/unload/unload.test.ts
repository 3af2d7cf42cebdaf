/** @jest-environment node */
import { askBeforeUnload, wouldOthersLose } from '.';

// No tab sleeps in these tests, so there is no time limit for an answer.
jest.mock('@/utils/wait', () => ({ wait: () => new Promise(() => {}) }));

const held = new Set<{ name: string }>();
const locks = {
  async request(name: string, _: object, work: () => Promise<void>) {
    const lock = { name };
    held.add(lock);
    await work();
    held.delete(lock);
  },
  query: async () => ({ held: [...held] }),
};

/** A channel that a failed test leaves open does not keep the process alive. */
class Channel extends BroadcastChannel {
  constructor(name: string) {
    super(name);
    (this as unknown as { unref(): void }).unref();
  }
}

test('every tab that may hold something is heard, and none that no longer does', async () => {
  Object.assign(globalThis, { BroadcastChannel: Channel, addEventListener() {}, removeEventListener() {} });
  Object.defineProperty(globalThis, 'navigator', { value: { locks }, configurable: true });
  const [first, second, third] = [false, true, false].map((holds) => askBeforeUnload(() => holds));
  expect(await wouldOthersLose()).toBe(true);
  second!();
  await new Promise((later) => setTimeout(later));
  expect(held.size).toBe(2);
  expect(await wouldOthersLose()).toBe(false);
  first!();
  third!();
});
