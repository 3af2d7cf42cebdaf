import { readSettings } from './settings';

export { deviceInfo, hasGoogleServices } from './info';
export type { DeviceInfo, Settings } from './types';

/** The settings of this installation, read once. */
export const settings = readSettings();
