/*
 * Gives callers one type for the phone's and browser's sharing.
 */
import type { Sharing } from './types';

export const sharing: Sharing;
