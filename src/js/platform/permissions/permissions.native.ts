import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import * as gallery from 'expo-media-library';
import * as notifications from 'expo-notifications';
import type { Permission, PermissionState, Permissions } from './types';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

const facilities: Record<Permission, { check(): Promise<Answer>; request(): Promise<Answer> }> = {
  notifications: {
    check: notifications.getPermissionsAsync,
    request: () => notifications.requestPermissionsAsync(),
  },
  camera: { check: getCameraPermissionsAsync, request: requestCameraPermissionsAsync },
  gallery: {
    check: () => gallery.getPermissionsAsync(false, ['photo']),
    request: () => gallery.requestPermissionsAsync(false, ['photo']),
  },
};

function stateOf({ granted, canAskAgain, accessPrivileges }: Answer): PermissionState {
  if (accessPrivileges === 'limited') return 'limited';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const permissions: Permissions = {
  check: async (permission) => stateOf(await facilities[permission].check()),
  request: async (permission) => stateOf(await facilities[permission].request()),
};
