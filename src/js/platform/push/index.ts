export { hasGoogleServices } from './hasGoogleServices';
export { push } from './push';
export type { PushMessage } from './types';
