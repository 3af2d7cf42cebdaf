import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { Platform } from 'react-native';
import { push } from '../push';
import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo = {
  applicationId: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  system: Platform.OS === 'ios' ? 'ios' : 'android',
};

/** Few phones declare them as a feature of their system; a push token is what they are needed for. */
export const hasGoogleServices = async () =>
  deviceInfo.system === 'android' && push.token().then(Boolean, () => false);
