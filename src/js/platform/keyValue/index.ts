export { MmkvStorageService, StorageNamesConstants, type StorageOptions } from './MmkvStorageService';
export { openTextStore } from './openTextStore';
export type { TextStore } from './types';
