import type { askBeforeUnload as Declared } from './unload';

export const askBeforeUnload: typeof Declared = () => () => {};
