import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { inParts } from './inParts';

/** A push may wake the app while the phone is locked. */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK, keychainService: 'session' };

export const secureStore = inParts({
  async get(key) {
    const text = await getItemAsync(key, options);
    if (text !== null) return text;
    // Earlier versions wrote for the unlocked phone alone. An item never changes that, so it is made anew. Where there is
    // no room for that, the old one still holds.
    const old = await getItemAsync(key);
    if (old !== null) await setItemAsync(key, old, options).catch(() => {});
    return old;
  },
  set: (key, text) => setItemAsync(key, text, options),
  async delete(key) {
    await deleteItemAsync(key, options);
    await deleteItemAsync(key);
  },
});
