import {
  Accuracy,
  getCurrentPositionAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { Platform } from 'react-native';
import type { DeviceLocation } from './types';

const late = (timeout: number) =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error(`No position within ${timeout} ms`)), timeout);
  });

export const deviceLocation: DeviceLocation = {
  async requestPermission() {
    // Checked only on iOS: Android offers to switch location services on when a position is requested.
    if (Platform.OS === 'ios' && !(await hasServicesEnabledAsync())) return 'blocked';
    const { granted, canAskAgain } = await requestForegroundPermissionsAsync();
    if (granted) return 'granted';
    return canAskAgain ? 'denied' : 'blocked';
  },
  async getPosition({ timeout, maximumAge }) {
    const { coords } =
      (await getLastKnownPositionAsync({ maxAge: maximumAge })) ??
      (await Promise.race([getCurrentPositionAsync({ accuracy: Accuracy.Highest }), late(timeout)]));
    return { lat: coords.latitude, lng: coords.longitude };
  },
};
