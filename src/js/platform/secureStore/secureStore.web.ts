import { openTextStore } from '../keyValue';
import type { SecureStore } from './types';

// A browser has no store that is better protected than the page's own.
const texts = openTextStore('SESSION');

export const secureStore: SecureStore = {
  get: async (key) => texts.get(key) ?? null,
  set: async (key, text) => texts.set(key, text),
  delete: async (key) => texts.delete(key),
};
