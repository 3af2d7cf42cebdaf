import { deviceInfo } from '@/platform/device';
import { type Permission, type PermissionState, permissions } from '@/platform/permissions';
import { DialogService } from '@/services/dialogs';
import { SettingsLinkingService } from './SettingsLinkingService';

interface DialogTexts {
  label: string;
  description: string;
}

interface Check {
  permission: Permission;
  /** States in which the permission is not requested: a dialog offers the system's settings instead. */
  resultsArray: readonly PermissionState[];
  dialogProps: DialogTexts;
}

type PlatformCheck = Pick<Check, 'dialogProps'>;

const notificationTexts: DialogTexts = {
  label: 'Отсутствует разрешение на отправку уведомлений',
  description:
    'Это приложение запрашивает разрешение на отправку уведомлений, перейдите в настройки, чтобы включить разрешение',
};
const cameraTexts: DialogTexts = {
  label: 'Отсутствует доступ к камере',
  description:
    'Это приложение запрашивает доступ к камере, чтобы сделать фото и прикрепить его к сообщению или отправить его',
};
const galleryTexts: DialogTexts = {
  label: 'Отсутствуют фотографии или доступ к ним',
  description:
    'Это приложение запрашивает доступ к галерее, чтобы прикрепить их к сообщению или отправить его',
};

const isIos = () => deviceInfo.system === 'ios';

/** Each check resolves to whether the permission is granted. */
export class PermissionsService {
  static async checkPermission({ permission, resultsArray, dialogProps }: Check): Promise<boolean> {
    const state = await permissions.check(permission);
    if (state === 'granted') return true;
    if (state === 'unavailable') return false;
    if (!resultsArray.includes(state)) return (await permissions.request(permission)) === 'granted';
    DialogService.showStandardDialog({
      ...dialogProps,
      isDestructive: true,
      discardText: 'Отказаться',
      actionText: 'Открыть настройки',
      onAccept: () => void SettingsLinkingService.openAppSetting().catch(() => {}),
    });
    return false;
  }

  static async hasNotificationPermission(): Promise<boolean> {
    if (isIos()) return (await permissions.request('notifications')) === 'granted';
    return PermissionsService.checkPermission({
      permission: 'notifications',
      resultsArray: ['denied', 'blocked', 'limited'],
      dialogProps: notificationTexts,
    });
  }

  static hasCameraPermission(): Promise<boolean> {
    const check = isIos()
      ? PermissionsService.hasIosCameraPermission
      : PermissionsService.hasAndroidCameraPermission;
    return check({ dialogProps: cameraTexts });
  }

  static hasIosCameraPermission({ dialogProps }: PlatformCheck) {
    return PermissionsService.checkPermission({
      permission: 'camera',
      resultsArray: ['blocked', 'limited'],
      dialogProps,
    });
  }

  static hasAndroidCameraPermission({ dialogProps }: PlatformCheck) {
    return PermissionsService.checkPermission({
      permission: 'camera',
      resultsArray: ['blocked'],
      dialogProps,
    });
  }

  /** Limited photo access is not enough: the gallery would look empty without any explanation. */
  static hasCameraRollPermission(): Promise<boolean> {
    return PermissionsService.checkPermission({
      permission: 'gallery',
      resultsArray: ['blocked', 'limited'],
      dialogProps: galleryTexts,
    });
  }
}
