/** @jest-environment node */
import type { SecureStore } from '../secureStore';
import { inParts } from '../secureStore/inParts';
import { AsyncStore } from './AsyncStore';

/** Like a phone's store: each text has 2,048 bytes at most, and operations may end in another order. */
function phoneStore() {
  const texts = new Map<string, string>();
  const later = () => new Promise((resolve) => setTimeout(resolve, Math.random() * 4));
  const store: SecureStore = {
    async get(key) {
      await later();
      return texts.get(key) ?? null;
    },
    async set(key, text) {
      if (Buffer.byteLength(text) > 2048) throw new Error('Too long');
      await later();
      texts.set(key, text);
    },
    async delete(key) {
      await later();
      texts.delete(key);
    },
  };
  return { texts, store };
}

const long = (letter: string) => letter.repeat(5000);

test('reads find what was written before them, of any length', async () => {
  const { store, texts } = phoneStore();
  const session = new AsyncStore(inParts(store));
  void session.setItem('token', long('я'));
  void session.setItem('token', long('b'));
  const read = session.getItem('token');
  const last = session.setItem('token', 'short');
  expect(await read).toBe(long('b'));
  await last;
  // A new process has nothing but what lies on the device.
  expect(await new AsyncStore(inParts(store)).getItem('token')).toBe('short');
  expect([...texts.values()].join('')).not.toContain('bbb');
});

test('a wipe leaves nothing behind, and what is written after it stays', async () => {
  const { store, texts } = phoneStore();
  const session = new AsyncStore(inParts(store));
  void session.setItem('token', long('a'));
  void session.setItem('other', 'b');
  await session.clear();
  expect(texts.size).toBe(0);
  void session.clear();
  void session.setItem('token', 'new');
  expect(await session.getAllKeys()).toEqual(['token']);
  expect(await session.getItem('token')).toBe('new');
});

test.each(['{', 'null', '{}'])(
  'a list of keys that reads %s loses no write and hides no named key',
  async (list) => {
    const { store, texts } = phoneStore();
    const session = new AsyncStore(store);
    await session.setItem('token', 'a');
    texts.set('KEYS', list);
    await session.setItem('other', 'b');
    expect(await session.getItem('other')).toBe('b');
    await session.clear(['token']);
    expect(texts.size).toBe(0);
  },
);

test('a replacement that the device does not take is read until another text or a wipe takes its place', async () => {
  const { store } = phoneStore();
  let isFull = false;
  const set: SecureStore['set'] = (key, text) =>
    isFull ? Promise.reject(new Error('No room')) : store.set(key, text);
  const session = new AsyncStore({ ...store, set });
  const replace = (old: string, text: string) => session.replaceItem('token', text, (is) => is === old);
  await session.setItem('token', '1');
  isFull = true;
  await replace('1', '2');
  await replace('2', '3');
  expect(await session.getItem('token')).toBe('3');
  isFull = false;
  await replace('3', '4');
  expect(await store.get('token')).toBe('4');
  isFull = true;
  await replace('4', '5');
  await store.set('token', 'of another tab');
  expect(await session.getItem('token')).toBe('of another tab');
  await session.clear();
  expect(await session.getItem('token')).toBeNull();
});

test('a write that breaks off leaves the old text', async () => {
  const { store } = phoneStore();
  await inParts(store).set('token', long('a'));
  let writes = 0;
  const breaking = {
    ...store,
    set: async (key: string, text: string) =>
      ++writes > 3 ? Promise.reject(new Error()) : store.set(key, text),
  };
  await expect(inParts(breaking).set('token', long('b'))).rejects.toThrow();
  expect(await inParts(store).get('token')).toBe(long('a'));
});
