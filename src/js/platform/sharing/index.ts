export { sharing } from './sharing';
export type { SharedLink } from './types';
