export { permissions } from './permissions';
export type { Permission, PermissionState } from './types';
