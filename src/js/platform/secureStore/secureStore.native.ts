import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { inParts } from './inParts';

/** A push may wake the app while the phone is locked. */
const options = { keychainAccessible: AFTER_FIRST_UNLOCK, keychainService: 'session' };

export const secureStore = inParts({
  get: (key) => getItemAsync(key, options),
  set: (key, text) => setItemAsync(key, text, options),
  delete: (key) => deleteItemAsync(key, options),
});
