// A phone's own `fetch`, `XMLHttpRequest`, `FormData`, `Blob` and so on, before Expo adds to them.
const modules = require('react-native/Libraries/BatchedBridge/NativeModules').default;

// `../network.ts` fills these.
modules.FileReaderModule = {};
require('react-native/Libraries/Core/setUpXHR');
jest.requireActual('expo/src/winter/FormData').installFormDataPatch(FormData);
