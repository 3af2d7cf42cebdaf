import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { getDevicePushTokenAsync } from 'expo-notifications';
import { Platform } from 'react-native';
import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo = {
  applicationId: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  system: Platform.OS === 'ios' ? 'ios' : 'android',
};

/** Few phones declare the services; those that have them give a push token. */
export const hasGoogleServices = async () =>
  deviceInfo.system === 'android' &&
  getDevicePushTokenAsync().then(
    ({ data }) => Boolean(data),
    () => false,
  );
