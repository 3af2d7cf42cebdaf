import type { OpenSound } from './types';

export const openSound: OpenSound;
