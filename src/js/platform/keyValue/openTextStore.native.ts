import { createMMKV } from 'react-native-mmkv';
import type { TextStore } from './types';

export function openTextStore(id: string): TextStore {
  const store = createMMKV({ id });
  return {
    get: (key) => store.getString(key),
    set: (key, text) => store.set(key, text),
    delete: (key) => void store.remove(key),
    keys: () => store.getAllKeys(),
  };
}
