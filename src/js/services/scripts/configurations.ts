import { port } from '@/utils/port';
import { useScript } from './useScript';

/** What makes applications differ, the views of fields, and what feeds the tabs: it follows the first tab. */
export const configurations = port<{ load(): Promise<object> }>('configurations');

const loadConfigurations = () => configurations().load();

/** For a screen that is drawn without the configurations: whether they have come. */
export const useConfigured = () => useScript(loadConfigurations) !== undefined;

/** For a part of such a screen that shows records: `useScript(loadWidgets)` of `withConfigurations(() => import(…))`. */
export const withConfigurations =
  <T>(load: () => Promise<T>) =>
  async () =>
    (await Promise.all([loadConfigurations(), load()]))[1];
