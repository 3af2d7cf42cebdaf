export { configurations, useConfigured, withConfigurations } from './configurations';
export { useScript } from './useScript';
