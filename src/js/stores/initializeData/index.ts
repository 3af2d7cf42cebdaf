export { EavInitializeNetworkLayer } from './EavInitializeNetworkLayer';
export type {
  ApplicationRecord,
  CompanyRecord,
  InitData,
  PositionRecord,
  SessionApplication,
  UserSettings,
} from './InitData';
export { InitializeDataStore, initializeDataStore, useInitializeDataStore } from './InitializeDataStore';
