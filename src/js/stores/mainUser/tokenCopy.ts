import { asyncStore } from '@/platform/asyncStore';
import { TOKEN_COPY } from './MainUserStorage';
import type { TokenResponse } from './TokenResponse';

/** Values as JSON in the session's store on the device. */
export const store = {
  /** The text itself if it is not JSON; null if there is none. */
  async get(key: string): Promise<unknown> {
    const text = await asyncStore.getItem(key);
    try {
      return JSON.parse(text ?? 'null');
    } catch {
      return text;
    }
  },
  async set<T>(key: string, value: T): Promise<T> {
    await asyncStore.setItem(key, JSON.stringify(value));
    return value;
  },
  remove: (key: string) => asyncStore.removeItem(key),
  async clear() {
    if ((await asyncStore.getAllKeys()).length > 0) await asyncStore.clear();
  },
};

/** Keeps a second copy of the token response. */
export const updateToken = (tokens: TokenResponse | null) => store.set(TOKEN_COPY, tokens);

/** Called when a session starts. Stores an empty copy if there is none, unless the device is full. */
export async function restoreToken() {
  if ((await asyncStore.getItem(TOKEN_COPY)) === null) await updateToken(null).catch(() => {});
}
