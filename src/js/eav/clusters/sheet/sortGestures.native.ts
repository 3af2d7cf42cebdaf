import type { sortGestures as Declared } from './sortGestures';

/** The sheet's own offsets see to it. */
export const sortGestures: typeof Declared = null;
