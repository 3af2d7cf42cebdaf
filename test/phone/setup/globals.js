// A phone's own `fetch`, `XMLHttpRequest`, `FormData`, `Blob` and so on, before Expo adds to them.
const modules = require('react-native/Libraries/BatchedBridge/NativeModules').default;

// `../network.ts` fills these.
modules.FileReaderModule = {};

// The bundler selects one of the two files, but a test may change the system while it runs.
jest.mock('react-native/Libraries/Network/RCTNetworking', () => {
  const path = 'react-native/Libraries/Network/RCTNetworking';
  const android = jest.requireActual(`${path}.android`).default;
  const ios = jest.requireActual(`${path}.ios`).default;
  const { Platform } = require('react-native');
  const sendRequest = (...asked) => (Platform.OS === 'ios' ? ios : android).sendRequest(...asked);
  return { __esModule: true, default: { ...android, sendRequest } };
});
require('react-native/Libraries/Core/setUpXHR');
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData);
