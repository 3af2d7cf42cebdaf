export { EavInitializeNetworkLayer } from './EavInitializeNetworkLayer';
export { initializeDataStore } from './InitializeDataStore';
