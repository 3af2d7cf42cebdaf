import { MmkvStorageService } from '@/platform/keyValue';
import { push } from '@/platform/push';
import { CrashAnalyticsService } from '@/services/analytics';
// Past the door, which would bring the clipboard and sharing into the first script.
import { DeviceInfoService } from '@/services/device/DeviceInfoService';
import { PermissionsService } from '@/services/device/PermissionsService';
import { EavNotifyNetworkLayer } from './EavNotifyNetworkLayer';

const PUSH_TOKEN = 'push_token';

/** Failures here never stop what the user is doing: they only mean that messages do not come. */
async function reported(work: () => Promise<void>) {
  try {
    await work();
  } catch (failure) {
    const error =
      failure instanceof Error ? failure : new Error(String((failure as { status?: unknown })?.status));
    CrashAnalyticsService.reportError({ error, domain: 'Notification' });
  }
}

/** Connects this device with the push messages of the signed-in user. */
export class RemoteNotificationService {
  static async validateAction() {
    return !(await DeviceInfoService.isAndroidAndNoGMS());
  }

  static async requestPermission() {
    if (await RemoteNotificationService.validateAction())
      await PermissionsService.hasNotificationPermission();
  }

  static registerDeviceToken() {
    return reported(async () => {
      const storage = new MmkvStorageService<{ token: string }>({ storageName: 'NOTIFICATION_APP_SETTINGS' });
      // A token from an earlier installation may still lead to someone else.
      if (!storage.has(PUSH_TOKEN)) await push.forgetToken();
      const token = await push.token();
      if (!token) return;
      storage.set(PUSH_TOKEN, { token });
      await new EavNotifyNetworkLayer().registerDeviceToken(token);
    });
  }

  static deleteDeviceToken() {
    return reported(async () => {
      const token = await push.token();
      if (!token) return;
      await push.forgetToken();
      await new EavNotifyNetworkLayer().deleteDeviceToken(token);
    });
  }
}
