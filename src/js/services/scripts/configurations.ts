import { port } from '@/utils/port';
import { useScript } from './useScript';

/** The applications' configurations, fields' views and what feeds the tabs: loaded after the first tab. */
export const configurations = port<{ load(): Promise<object> }>('configurations');

const loadConfigurations = () => configurations().load();

/** Whether the configurations are loaded, for a screen that is drawn without them. */
export const useConfigured = () => useScript(loadConfigurations) !== undefined;

/** For a part of such a screen that shows records: `useScript(loadWidgets)` of `withConfigurations(() => import(…))`. */
export const withConfigurations =
  <T>(load: () => Promise<T>) =>
  async () =>
    (await Promise.all([loadConfigurations(), load()]))[1];
