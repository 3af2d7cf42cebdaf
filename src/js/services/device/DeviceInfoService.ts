import { deviceInfo } from '@/platform/device';
import { hasGoogleServices } from '@/platform/push';

export class DeviceInfoService {
  /** Whether the device has Google Mobile Services, which carry the push messages of Android. */
  static hasGms(): Promise<boolean> {
    return hasGoogleServices();
  }

  static async isAndroidAndNoGMS(): Promise<boolean> {
    return deviceInfo.system === 'android' && !(await DeviceInfoService.hasGms());
  }

  clear() {}
}
