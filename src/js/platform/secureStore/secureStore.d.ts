/*
 * Gives callers one type for the phone's and browser's stores.
 */
import type { SecureStore } from './types';

export const secureStore: SecureStore;
