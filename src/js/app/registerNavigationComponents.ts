import { isRegistered, registerScreens } from '@/platform/navigation';
import { registeredNames } from '@/services/navigation/names';

declare const require: {
  context(folder: string, deep: boolean, name: RegExp): { (key: string): unknown; keys(): string[] };
};

/** Gathers every `screens.ts`; a name that no screen answers to yet shows the page that says so. */
export function registerNavigationComponents() {
  const found = require.context('../pages', true, /\/screens\.ts$/);
  found.keys().forEach(found);
  for (const name of registeredNames) {
    if (!isRegistered(name)) registerScreens({ [name]: () => import('./NotReady') });
  }
}
