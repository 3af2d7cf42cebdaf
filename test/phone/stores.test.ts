import { deleteApp, keychain } from './setup/stores';

/** Starts the app's script anew, as on an iPhone. Returns its store of the session. */
function launch() {
  jest.resetModules();
  const { deviceInfo } = require('@/platform/device') as typeof import('@/platform/device');
  jest.replaceProperty(deviceInfo, 'system', 'ios');
  (require('@/app/start') as typeof import('@/app/start')).start();
  const { MainUserStorage } = require('@/stores/mainUser') as typeof import('@/stores/mainUser');
  return MainUserStorage;
}

const session = { access_token: 'a' };

test('a session outlives the app, on a locked phone too, and not the installation', async () => {
  await launch().setUserInfo({ access_token: 'old' });
  await launch().setUserInfo(session);
  keychain.isLocked = true;
  expect(await launch().getUserInfo()).toEqual(session);
  keychain.isLocked = false;
  deleteApp();
  expect(await launch().getUserInfo()).toBeNull();
  await launch().setUserInfo(session);
  expect(await launch().getUserInfo()).toEqual(session);
});
