export { codeUpdates } from './codeUpdates';
export type { CodeUpdateListeners, CodeUpdateReport, CodeUpdateStatus } from './types';
