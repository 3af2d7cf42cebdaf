import type { PermissionState } from '@/platform/permissions';
import type { GeoPoint } from '@/utils/geo';

export interface DeviceLocation {
  /** Asks the user, unless the permission is already decided. */
  requestPermission(): Promise<PermissionState>;
  /** Where the device is now, as exactly as it can tell. Both limits are in milliseconds. */
  getPosition(limits: { timeout: number; maximumAge: number }): Promise<GeoPoint<number>>;
}
