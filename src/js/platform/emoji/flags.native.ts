import type { drawsFlags as Declared } from './flags';

export const drawsFlags: typeof Declared = () => true;
