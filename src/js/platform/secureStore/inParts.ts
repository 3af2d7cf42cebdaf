import type { SecureStore } from './types';

/** The length of a part: a phone's protected store takes 2,048 bytes, and a character can need three. */
const PART_LENGTH = 680;

/**
 * Keeps texts of any length in a store that takes only short ones. The key itself holds the number of the
 * current version and of its parts, so an interrupted write leaves the old version intact.
 */
export function inParts(store: SecureStore): SecureStore {
  // Every request reads the tokens, and the phone decrypts them each time.
  const known = new Map<string, string | null>();

  const head = async (key: string) => {
    const [version = 0, parts = 0] = (await store.get(key))?.split(' ').map(Number) ?? [];
    return { version, keys: Array.from({ length: parts }, (_, index) => `${key}.${version}.${index}`) };
  };
  const drop = (keys: string[]) => Promise.all(keys.map((key) => store.delete(key)));

  return {
    async get(key) {
      const text = known.get(key);
      if (text !== undefined) return text;
      const { keys } = await head(key);
      const parts = await Promise.all(keys.map((part) => store.get(part)));
      const whole = keys.length > 0 && !parts.includes(null) ? parts.join('') : null;
      known.set(key, whole);
      return whole;
    },
    async set(key, text) {
      const old = await head(key);
      const version = old.version + 1;
      const parts = text.match(new RegExp(`[^]{1,${PART_LENGTH}}`, 'g')) ?? [''];
      await Promise.all(parts.map((part, index) => store.set(`${key}.${version}.${index}`, part)));
      await store.set(key, `${version} ${parts.length}`);
      known.set(key, text);
      await drop(old.keys);
    },
    async delete(key) {
      const old = await head(key);
      known.set(key, null);
      await store.delete(key);
      await drop(old.keys);
    },
  };
}
