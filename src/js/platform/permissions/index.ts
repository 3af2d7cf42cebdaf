export { permissions } from './permissions';
export type { Permission, PermissionState, Permissions } from './types';
