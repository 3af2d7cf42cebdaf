export { MmkvStorageService } from './MmkvStorageService';
export { openTextStore } from './openTextStore';
