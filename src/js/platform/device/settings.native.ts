import Constants from 'expo-constants';
import type { Settings } from './types';

export const readSettings = (): Settings => ({ ...Constants.expoConfig?.extra });
