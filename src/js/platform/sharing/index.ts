export { sharing } from './sharing';
export type { SharedLink, Sharing } from './types';
