import type { Files } from './types';

export const files: Files;
