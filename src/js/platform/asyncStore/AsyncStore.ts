import { takeTurns } from '@/utils/takeTurns';
import { type SecureStore, secureStore } from '../secureStore';

/** Lists the keys, which a protected store cannot do. */
const KEYS = 'KEYS';

/**
 * What the session leaves on the device. Reads and writes take effect in the order in which they are issued: a read
 * finds what was written before it, also when no one waited for the write.
 */
export class AsyncStore {
  private inTurn = takeTurns();

  constructor(private store: SecureStore = secureStore) {}

  getItem(key: string): Promise<string | null> {
    return this.inTurn(() => this.store.get(key));
  }

  setItem(key: string, text: string): Promise<void> {
    return this.inTurn(async () => {
      const keys = await this.readKeys();
      if (!keys.includes(key)) await this.store.set(KEYS, JSON.stringify([...keys, key]));
      await this.store.set(key, text);
    });
  }

  /** Compare-and-set: writes only over a text that `isMeant` accepts, with no other write or wipe in between. */
  replaceItem(key: string, text: string, isMeant: (old: string) => boolean): Promise<void> {
    return this.inTurn(async () => {
      const old = await this.store.get(key);
      if (old !== null && isMeant(old)) await this.store.set(key, text);
    });
  }

  removeItem(key: string): Promise<void> {
    return this.inTurn(async () => {
      await this.store.delete(key);
      const keys = await this.readKeys();
      await this.store.set(KEYS, JSON.stringify(keys.filter((one) => one !== key)));
    });
  }

  getAllKeys(): Promise<string[]> {
    return this.inTurn(() => this.readKeys());
  }

  /** Wipes everything here, and nothing that lies elsewhere. */
  clear(): Promise<void> {
    return this.inTurn(async () => {
      for (const key of await this.readKeys()) await this.store.delete(key);
      await this.store.delete(KEYS);
    });
  }

  private async readKeys(): Promise<string[]> {
    return JSON.parse((await this.store.get(KEYS)) ?? '[]');
  }
}

export const asyncStore = new AsyncStore();
