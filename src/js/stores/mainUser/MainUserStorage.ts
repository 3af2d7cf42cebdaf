import { asyncStore } from '@/platform/asyncStore';
import type { TokenResponse } from './TokenResponse';

export const LOCAL_STORAGE_KEYS = {
  MAIN_USER_INFO: 'MAIN_USER_INFO',
  REMOTE_NOTIFICATION_TOPIC_PREFIX: 'REMOTE_NOTIFICATION_TOPIC_',
} as const;

/** The key of a second copy of the tokens. */
export const TOKEN_COPY = 'token';

function parse(text: string | null): TokenResponse | null {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return null;
  }
}

/** The session as it lies on the device. */
export class MainUserStorage {
  /** Null without a session, or when it cannot be read. */
  static async getUserInfo(): Promise<TokenResponse | null> {
    return parse(await asyncStore.getItem(LOCAL_STORAGE_KEYS.MAIN_USER_INFO));
  }

  static setUserInfo(tokens: TokenResponse) {
    return asyncStore.setItem(LOCAL_STORAGE_KEYS.MAIN_USER_INFO, JSON.stringify(tokens));
  }

  /** Stores renewed tokens, unless the old ones were deleted or replaced since, in this tab or another. */
  static renewUserInfo(renewedWith: string, tokens: TokenResponse) {
    return asyncStore.replaceItem(
      LOCAL_STORAGE_KEYS.MAIN_USER_INFO,
      JSON.stringify(tokens),
      (old) => parse(old)?.refresh_token === renewedWith,
    );
  }

  static clear() {
    return asyncStore.clear([LOCAL_STORAGE_KEYS.MAIN_USER_INFO, TOKEN_COPY]);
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
