import type { TextStore } from './types';

/** Stores of different names know nothing of each other. */
export function openTextStore(name: string): TextStore;
