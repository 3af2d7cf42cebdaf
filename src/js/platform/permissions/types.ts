export type Permission = 'notifications' | 'camera' | 'gallery';

/**
 * `denied` can be asked for again, `blocked` can only be changed in the system's settings, `limited` covers a
 * part (some photos), `unavailable` does not exist on this device.
 */
export type PermissionState = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

export interface Permissions {
  check(permission: Permission): Promise<PermissionState>;
  request(permission: Permission): Promise<PermissionState>;
}
