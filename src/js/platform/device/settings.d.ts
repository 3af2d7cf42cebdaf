import type { Settings } from './types';

/** Reads the settings that the page or the build has brought. */
export function readSettings(): Settings;
