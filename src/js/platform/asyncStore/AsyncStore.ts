import { takeTurns } from '@/utils/takeTurns';
import { type SecureStore, secureStore } from '../secureStore';

/** The key of a list of all keys: a protected store cannot list them itself. */
const KEYS = 'KEYS';

/**
 * The session's data on the device. Reads and writes take effect in the order in which they are called: a
 * read finds what was written before it, even if the write was not awaited.
 */
export class AsyncStore {
  private inTurn = takeTurns();
  /** Texts that did not fit on a full device, each with the older stored one. Lost when the app ends. */
  private unsaved = new Map<string, { text: string; over: string | null }>();

  constructor(private store: SecureStore = secureStore) {}

  getItem(key: string): Promise<string | null> {
    return this.inTurn(() => this.read(key));
  }

  setItem(key: string, text: string): Promise<void> {
    return this.inTurn(async () => {
      const keys = await this.readKeys();
      if (!keys.includes(key)) await this.store.set(KEYS, JSON.stringify([...keys, key]));
      await this.store.set(key, text);
    });
  }

  /**
   * Compare-and-set: writes only over a text that `isMeant` accepts, with no other write or wipe in between. Reads find
   * the new text even if the device has no room for it.
   */
  replaceItem(key: string, text: string, isMeant: (old: string) => boolean): Promise<void> {
    return this.inTurn(async () => {
      const old = await this.read(key);
      if (old === null || !isMeant(old)) return;
      const over = await this.store.get(key);
      await this.store.set(key, text).catch(() => this.unsaved.set(key, { text, over }));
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

  /** Deletes everything in this store, first the named keys, whether or not the list of keys has them. */
  clear(named: readonly string[] = []): Promise<void> {
    return this.inTurn(async () => {
      this.unsaved.clear();
      for (const key of named) await this.store.delete(key);
      for (const key of await this.readKeys()) await this.store.delete(key);
      await this.store.delete(KEYS);
    });
  }

  private async read(key: string) {
    const stored = await this.store.get(key);
    const kept = this.unsaved.get(key);
    // If another tab has changed the stored text since, that text counts.
    return kept && kept.over === stored ? kept.text : stored;
  }

  /** An unreadable list counts as empty. */
  private async readKeys(): Promise<string[]> {
    try {
      const keys: unknown = JSON.parse((await this.store.get(KEYS)) ?? '[]');
      return Array.isArray(keys) ? keys : [];
    } catch {
      return [];
    }
  }
}

export const asyncStore = new AsyncStore();
