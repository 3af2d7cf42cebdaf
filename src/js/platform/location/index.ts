export { deviceLocation } from './location';
export type { DeviceLocation } from './types';
