import type { Settings } from './types';

// `/settings.js` runs before the app: the same built files serve any platform.
export const readSettings = (): Settings => {
  const page = globalThis as { __SETTINGS__?: Settings; location?: Location };
  const host = page.location?.host ? page.location.origin : undefined;
  return { baseUrl: host, ...page.__SETTINGS__ };
};
