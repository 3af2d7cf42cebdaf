// The native modules of React Native and of the libraries that the first screens need. Others are missing, as
// in a build without them.
import { readFileSync } from 'node:fs';
import type { networkModules } from '../network';
import { type Fields, WINDOW } from './engine';
import { expoGlobal } from './expoModules';

const constants = (values: Fields) => ({ getConstants: () => values });

/** A module that only has to exist. */
const idle = (own: Fields = {}, answer: () => unknown = () => {}) =>
  new Proxy(own, { get: (known, name) => (typeof name === 'symbol' ? undefined : (known[name] ?? answer)) });

/** An object that only the native part understands. It claims to have every key: that identifies it. */
const hostObject = () => new Proxy({}, { has: () => true });

const screen = { ...WINDOW.frame, scale: 3, fontScale: 1 };

interface Given {
  isAndroid: boolean;
  network: ReturnType<typeof networkModules>;
  reportException(exception: { message: string; extraData: { rawStack?: string } }): void;
  /** Called when a gesture is attached to a view, with their tags. */
  attachGestureHandler(gesture: number, view: number): void;
}

export const nativeModules = ({
  isAndroid,
  network,
  reportException,
  attachGestureHandler,
}: Given): Fields => ({
  AppState: idle(constants({ initialAppState: 'active' })),
  BlobModule: idle({
    ...constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
    ...network.BlobModule,
  }),
  DeviceInfo: constants({ Dimensions: { window: screen, screen } }),
  ExceptionsManager: { reportException },
  FileReaderModule: network.FileReaderModule,
  I18nManager: constants({ isRTL: false }),
  ImageLoader: idle(),
  KeyboardObserver: idle(),
  NativeMicrotasksCxx: { queueMicrotask },
  NativeReactNativeFeatureFlagsCxx: idle(),
  Networking: idle(network.Networking),
  PlatformConstants: constants({ Version: 34, osVersion: '17.0' }),
  RNCSafeAreaContext: constants({ initialWindowMetrics: WINDOW }),
  RNGestureHandlerModule: idle({ attachGestureHandler }),
  SoundManager: idle(),
  SourceCode: constants({ scriptURL: 'file:///main.js' }),
  StatusBarManager: idle(constants({ HEIGHT: WINDOW.insets.top })),
  [isAndroid ? 'IntentAndroid' : 'LinkingManager']: idle({ getInitialURL: async () => null }),
  [isAndroid ? 'NativeAnimatedModule' : 'NativeAnimatedTurboModule']: idle(),
});

function createMMKV() {
  const texts = new Map<string, string>();
  return idle({
    getString: (key: string) => texts.get(key),
    set: (key: string, text: string) => void texts.set(key, text),
    remove: (key: string) => texts.delete(key),
    getAllKeys: () => [...texts.keys()],
  });
}

/** The globals that the libraries' native parts add. `settings` are those of the build. */
export function libraries(system: string, settings: Fields): Fields {
  const read = (file: string) => JSON.parse(readFileSync(file, 'utf8'));
  const secrets = new Map<string, string>();
  return {
    expo: expoGlobal(system, {
      ExponentConstants: { manifest: JSON.stringify({ ...read('app.json').expo, extra: settings }) },
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
        setValueWithKeyAsync: async (text: string, key: string) => void secrets.set(key, text),
        deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
      },
      FileSystem: { documentDirectory: 'file:///documents/', cacheDirectory: 'file:///cache/' },
    }),
    NitroModulesProxy: {
      version: read('node_modules/react-native-nitro-modules/package.json').version,
      createHybridObject: () => idle({ createMMKV }),
    },
    __reanimatedModuleProxy: idle({ getStaticFeatureFlag: () => false }),
    __workletsModuleProxy: idle({ getStaticFeatureFlag: () => false }, hostObject),
  };
}
