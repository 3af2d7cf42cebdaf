import { MmkvStorageService } from '@/platform/keyValue';
import { type LocalNotification, localNotifications } from '@/platform/localNotifications';
import { push } from '@/platform/push';
import { CrashAnalyticsService } from '@/services/analytics';
// Imported directly: the folder's index would bring the clipboard and sharing into the first script.
import { DeviceInfoService } from '@/services/device/DeviceInfoService';
import { PermissionsService } from '@/services/device/PermissionsService';
import { asFetchError, tellFailure } from '@/services/network';
import { localNotifyService } from '@/services/toasts';
import { EavInitializeNetworkLayer, initializeDataStore } from '@/stores/initializeData';
import { EavNotifyNetworkLayer } from './EavNotifyNetworkLayer';
import { cancelTagged } from './tray';

const PUSH_TOKEN = 'push_token';

export const AndroidNotificationChannels = { DEFAULT: 'default' } as const;

/** The kinds of push messages that a user can switch off. */
export enum NotificationActivityId {
  MESSAGE = 'message',
  MENTION = 'mention',
  COMMENT = 'comment',
  UPDATE = 'update',
  UP_LIKE = 'up_like',
}

/** The topics that the user has switched; one that is missing is on. */
export const switchedTopics = () =>
  (initializeDataStore.data?.userSettings.notification ?? {}) as Partial<
    Record<NotificationActivityId, boolean>
  >;

/** One for all topics: a newer save replaces the pending one. */
let settingsRequest: EavInitializeNetworkLayer | undefined;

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

const prepareChannel = () =>
  localNotifications.prepareChannel({ id: AndroidNotificationChannels.DEFAULT, name: 'По умолчанию' });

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
      // Without its channel Android shows a push in silence.
      await prepareChannel();
      const storage = new MmkvStorageService<{ token: string }>({ storageName: 'NOTIFICATION_APP_SETTINGS' });
      // A token from an earlier installation may still lead to someone else.
      if (!storage.has(PUSH_TOKEN)) await push.forgetToken();
      const token = await push.token();
      if (!token) return;
      storage.set(PUSH_TOKEN, { token });
      await new EavNotifyNetworkLayer().registerDeviceToken(token);
    });
  }

  /** Puts a notification into the phone's tray; a press on it gets `data`. Does not wait for the permission. */
  static showDefaultNotification(notification: Pick<LocalNotification, 'title' | 'body' | 'data'>) {
    const channelId = AndroidNotificationChannels.DEFAULT;
    const show = async () => {
      if (await localNotifications.requestPermission())
        await localNotifications.show({ ...notification, channelId, color: '#1D82F5' });
      else void localNotifyService.showError('Включите уведомления в настройках, чтобы получать уведомления');
    };
    return reported(async () => {
      await prepareChannel();
      void reported(show);
    });
  }

  /** Tags end in ids: that of chat 12 must not match that of chat 123. */
  static cancelNotification(tag: string) {
    const holdsTag = (shown: string) =>
      !tag || shown.split(tag).some((after, index) => index > 0 && !/^\d/.test(after));
    return reported(() => cancelTagged(holdsTag));
  }

  static setNotificationsSettings(topic: NotificationActivityId, value: boolean) {
    return reported(async () => {
      settingsRequest ??= new EavInitializeNetworkLayer();
      try {
        await settingsRequest.updateUserSettings('notification', { ...switchedTopics(), [topic]: value });
      } catch (failure) {
        if (asFetchError(failure).aborted) return;
        tellFailure(failure, 'Не удалось сохранить настройки');
        throw failure;
      }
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
