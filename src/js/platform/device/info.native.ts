import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { hasPlatformFeatureAsync } from 'expo-device';
import { Platform } from 'react-native';
import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo = {
  applicationId: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  system: Platform.OS === 'ios' ? 'ios' : 'android',
};
export const hasGoogleServices = async () =>
  deviceInfo.system === 'android' && hasPlatformFeatureAsync('com.google.android.feature.GOOGLE_BUILD');
