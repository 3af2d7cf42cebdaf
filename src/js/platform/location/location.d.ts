import type { DeviceLocation } from './types';

export const deviceLocation: DeviceLocation;
