import { deviceInfo } from '@/platform/device';
import { type Permission, type PermissionState, permissions } from '@/platform/permissions';
import { DialogService } from '@/services/dialogs';
import { PermissionsService } from './PermissionsService';

const checks = {
  notifications: PermissionsService.hasNotificationPermission,
  camera: PermissionsService.hasCameraPermission,
  gallery: PermissionsService.hasCameraRollPermission,
} satisfies Record<Permission, () => Promise<boolean>>;

type Case = [
  system: 'android' | 'ios',
  Permission,
  PermissionState,
  'passes' | 'asks' | 'dialog' | 'nothing',
];

test.each<Case>([
  ['android', 'camera', 'granted', 'passes'],
  ['android', 'camera', 'unavailable', 'nothing'],
  ['android', 'camera', 'denied', 'asks'],
  ['android', 'camera', 'blocked', 'dialog'],
  ['ios', 'camera', 'blocked', 'dialog'],
  ['android', 'gallery', 'denied', 'asks'],
  ['android', 'gallery', 'limited', 'dialog'],
  ['ios', 'gallery', 'limited', 'dialog'],
  // Android's own question about notifications comes from elsewhere.
  ['android', 'notifications', 'denied', 'dialog'],
  ['ios', 'notifications', 'denied', 'asks'],
])('%s, %s %s: %s', async (system, permission, state, expected) => {
  Object.assign(deviceInfo, { system });
  jest.spyOn(permissions, 'check').mockResolvedValue(state);
  const request = jest.spyOn(permissions, 'request').mockResolvedValue('granted');
  const dialog = jest.spyOn(DialogService, 'showStandardDialog').mockImplementation(() => {});
  request.mockClear();
  dialog.mockClear();

  await expect(checks[permission]()).resolves.toBe(expected === 'passes' || expected === 'asks');
  expect(request).toHaveBeenCalledTimes(expected === 'asks' ? 1 : 0);
  expect(dialog).toHaveBeenCalledTimes(expected === 'dialog' ? 1 : 0);
});
