export { checkStoreVersion, type StoreVersion } from './checkStoreVersion';
