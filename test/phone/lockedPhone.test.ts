import * as keychainOfEarlierVersions from 'expo-secure-store';
import { inParts } from '@/platform/secureStore/inParts';
import { keychain } from './setup/keychain';

/** The store as a newly started app has it. */
function start(): typeof import('@/platform/secureStore').secureStore {
  jest.resetModules();
  return require('@/platform/secureStore').secureStore;
}

beforeEach(() => {
  keychain.isLocked = false;
});

test('an app that is started on a locked phone reads the session', async () => {
  await start().set('token', 'new');
  await start().set('token', 'renewed');
  keychain.isLocked = true;
  expect(await start().get('token')).toBe('renewed');
});

test('the session of an earlier version stays, is readable from then on, and ends for good', async () => {
  const { getItemAsync, setItemAsync, deleteItemAsync } = keychainOfEarlierVersions;
  const earlier = inParts({ get: getItemAsync, set: setItemAsync, delete: deleteItemAsync });
  await earlier.set('session', 'old');
  expect(await start().get('session')).toBe('old');
  keychain.isLocked = true;
  const woken = start();
  expect(await woken.get('session')).toBe('old');
  await woken.set('session', 'renewed');
  expect(await start().get('session')).toBe('renewed');
  keychain.isLocked = false;
  await start().delete('session');
  expect(await start().get('session')).toBeNull();
});
