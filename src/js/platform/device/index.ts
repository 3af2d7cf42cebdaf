import { readSettings } from './settings';

export { deviceInfo } from './info';
export type { CodeUpdateStatus, DeviceInfo, Settings } from './types';

/** The settings of this installation, read once. */
export const settings = readSettings();
