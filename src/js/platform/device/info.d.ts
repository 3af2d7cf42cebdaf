import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo;
/** Without them an Android phone gets no push messages. */
export function hasGoogleServices(): Promise<boolean>;
