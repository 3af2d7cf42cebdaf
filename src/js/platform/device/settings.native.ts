import Constants from 'expo-constants';
import { NativeModules } from 'react-native';
import type { Settings } from './types';

/** While developing, the server that gave the script answers for the platform too (`metro.config.js`). */
function developmentSettings(): Settings {
  const packed = process.env.EXPO_PUBLIC_SETTINGS;
  if (!packed) return {};
  const { scriptURL } = NativeModules.SourceCode.getConstants();
  return JSON.parse(packed.replaceAll('http://localhost', new URL(scriptURL).origin));
}

export const readSettings = (): Settings => ({ ...Constants.expoConfig?.extra, ...developmentSettings() });
