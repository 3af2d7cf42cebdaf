import { expo } from '../../../../app.json';
import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo = {
  applicationId: expo.android.package,
  version: expo.version,
  buildNumber: 'web',
  system: 'web',
};
