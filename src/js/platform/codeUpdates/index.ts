export type { CodeUpdateStatus } from '../device';
export { codeUpdates } from './codeUpdates';
export type { CodeUpdateListeners } from './types';
