import type { Gallery } from './types';

export const gallery: Gallery;
