export { hasGoogleServices } from './hasGoogleServices';
export { push } from './push';
export type { Push, PushMessage } from './types';
