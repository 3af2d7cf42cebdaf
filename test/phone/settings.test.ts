import { NativeModules } from 'react-native';

jest.mock('expo-constants', () => ({
  expoConfig: { extra: { baseUrl: 'https://agency.test', clientId: 7 } },
}));

const { readSettings } = jest.requireActual<typeof import('@/platform/device/settings')>(
  '@/platform/device/settings',
);

test('while developing, the samples answer an app whose build has a platform of its own', () => {
  expect(readSettings()).toEqual({ baseUrl: 'https://agency.test', clientId: 7 });
  const scriptURL = 'http://10.0.0.2:8081/index.bundle';
  jest.spyOn(NativeModules.SourceCode, 'getConstants').mockReturnValue({ scriptURL });
  process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify({ baseUrl: 'http://localhost', clientId: 1 });
  expect(readSettings()).toEqual({ baseUrl: 'http://10.0.0.2:8081', clientId: 1 });
});
