import { asyncStore } from '@/platform/asyncStore';
import type { TokenResponse } from './TokenResponse';

export const LOCAL_STORAGE_KEYS = {
  MAIN_USER_INFO: 'MAIN_USER_INFO',
  REMOTE_NOTIFICATION_TOPIC_PREFIX: 'REMOTE_NOTIFICATION_TOPIC_',
} as const;

/** The session as it lies on the device. */
export class MainUserStorage {
  /** Null without a session, or when it cannot be read. */
  static async getUserInfo(): Promise<TokenResponse | null> {
    const text = await asyncStore.getItem(LOCAL_STORAGE_KEYS.MAIN_USER_INFO);
    try {
      return JSON.parse(text ?? 'null');
    } catch {
      return null;
    }
  }

  static setUserInfo(tokens: TokenResponse) {
    return asyncStore.setItem(LOCAL_STORAGE_KEYS.MAIN_USER_INFO, JSON.stringify(tokens));
  }

  static clear() {
    return asyncStore.clear();
  }

  static setValueForKey(key: string, value: string) {
    return asyncStore.setItem(key, value);
  }

  static getAllKeys() {
    return asyncStore.getAllKeys();
  }

  static getKeys(keys: string[]): Promise<[string, string | null][]> {
    return Promise.all(
      keys.map(async (key): Promise<[string, string | null]> => [key, await asyncStore.getItem(key)]),
    );
  }
}
