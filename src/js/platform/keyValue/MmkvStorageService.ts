import { openTextStore } from './openTextStore';
import type { TextStore } from './types';

/** The named stores of the app, each by the name that it has on the device. */
export const StorageNamesConstants = {
  FAVORITE_ITEMS_NAME: 'MainMenuService',
  ATTACHMENTS_SERVICE_NAME: 'DOWNLOADED_ATTACHMENT',
  VIOLENT_CONTENT_SERVICE_NAME: 'VIOLENT_CONTENT_SERVICE_NAME',
  VIOLENT_CONTENT_APP_SETTINGS: 'VIOLENT_CONTENT_APP_SETTINGS',
  NOTIFICATION_APP_SETTINGS: 'NOTIFICATION_APP_SETTINGS',
  INSTALLATION: 'INSTALLATION',
} as const;

export interface StorageOptions<V> {
  storageName: keyof typeof StorageNamesConstants;
  stringifier?: (value: V) => string;
  parser?: (text: string) => V;
}

type Key = string | number;

/** One of the app's named stores. All that are made with the same name work on the same one. */
export class MmkvStorageService<V> {
  private readonly store: TextStore;
  private readonly stringifier: (value: V) => string;
  private readonly parser: (text: string) => V;

  constructor({ storageName, stringifier = JSON.stringify, parser = JSON.parse }: StorageOptions<V>) {
    this.store = openTextStore(StorageNamesConstants[storageName]);
    this.stringifier = stringifier;
    this.parser = parser;
  }

  get(key: Key): V | undefined {
    const text = this.store.get(String(key));
    return text === undefined ? undefined : this.parser(text);
  }

  set(key: Key, value: V) {
    this.store.set(String(key), this.stringifier(value));
  }

  has(key: Key): boolean {
    return this.store.get(String(key)) !== undefined;
  }

  delete(key: Key) {
    this.store.delete(String(key));
  }

  clearAll() {
    for (const key of this.store.keys()) this.store.delete(key);
  }

  values(): V[] {
    return this.entries().map(([, value]) => value);
  }

  entries(): [string, V][] {
    return this.store.keys().map((key) => [key, this.get(key) as V]);
  }
}
