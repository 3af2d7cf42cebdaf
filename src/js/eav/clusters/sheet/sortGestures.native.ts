import type { sortGestures as Declared } from './sortGestures';

/** The sheet's own gesture offsets handle this. */
export const sortGestures: typeof Declared = null;
