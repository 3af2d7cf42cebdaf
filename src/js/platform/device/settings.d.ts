import type { Settings } from './types';

/** As the page or the build brought them. */
export function readSettings(): Settings;
