import { deviceLocation } from '@/platform/location';
import { SettingsLinkingService } from '@/services/device';
import { DialogService } from '@/services/dialogs';
import type { GeoPoint } from '@/utils/geo';

const LIMITS = { timeout: 15_000, maximumAge: 2000 };

/** Where the user is now. It asks the device again each time: permissions change outside the app. */
export class UserLocationService {
  static openLocationDialog() {
    DialogService.showStandardDialog({
      label: 'ZQ не знает, где вы находитесь.',
      description: 'Разрешите определять ваше местоположение: это делается в настройках устройства.',
      isDestructive: true,
      discardText: 'Отказаться',
      actionText: 'Открыть настройки',
      onAccept: () => void SettingsLinkingService.openAppSetting().catch(() => {}),
    });
  }

  /** If the user has denied access, offers to open the settings. */
  static async hasLocationPermission(): Promise<boolean> {
    const state = await deviceLocation.requestPermission();
    if (state === 'denied' || state === 'blocked') UserLocationService.openLocationDialog();
    return state === 'granted';
  }

  /** Rejects without a reason if the user has denied access, else with the device's error. */
  static async getLocation(): Promise<{ point: GeoPoint<number> }> {
    if (!(await UserLocationService.hasLocationPermission())) throw undefined;
    return { point: await deviceLocation.getPosition(LIMITS) };
  }
}
