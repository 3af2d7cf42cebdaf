import { links } from '@/platform/links';

export class SettingsLinkingService {
  /** The app's own page in the system's settings. */
  static openAppSetting(): Promise<void> {
    return links.openSettings();
  }
}
