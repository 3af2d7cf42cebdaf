/** @jest-environment node */
import { checkStoreVersion } from './checkStoreVersion';

const app = { applicationId: 'app', version: '1.9.2', buildNumber: '1', system: 'ios' } as const;

/**
 * Called without versions, it answers with an empty list, as for an unknown app.
 */
const storeLists = (...versions: string[]) => {
  const results = versions.map((version) => ({ version, trackViewUrl: 'https://store.example' }));
  globalThis.fetch = async () => Response.json({ results });
};

test.each([
  ['1.10.0', true],
  ['1.9.2.1', true],
  ['1.9.2', false],
  ['1.8.9', false],
])('beside 1.9.2, the version %s in the store asks for an update: %s', async (version, isNeeded) => {
  storeLists(version);
  expect(await checkStoreVersion(app)).toEqual({ isNeeded, storeUrl: 'https://store.example' });
});

test('there is no answer where no store can be asked, or it does not know the app', async () => {
  storeLists('2.0');
  expect(await checkStoreVersion({ ...app, system: 'android' })).toBeUndefined();
  storeLists();
  expect(await checkStoreVersion(app)).toBeUndefined();
});
