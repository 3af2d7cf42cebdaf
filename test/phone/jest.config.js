const { join } = require('node:path');
const { watchPlugins: _, ...android } = require('jest-expo/android/jest-preset');

// `.env` sets which `fetch` the phone has.
process.loadEnvFile(join(__dirname, '../../.env'));

const [reactNative, ...expo] = android.setupFiles;

const js = [
  'babel-jest',
  {
    caller: { name: 'metro', bundler: 'metro', platform: 'android' },
    presets: ['babel-preset-expo'],
    plugins: [require.resolve('./setup/oneBundle.js')],
  },
];

module.exports = {
  ...android,
  rootDir: '../..',
  testMatch: ['<rootDir>/test/phone/*.test.ts'],
  testTimeout: 180_000,
  maxWorkers: 1,
  resolver: '<rootDir>/test/phone/setup/resolver.js',
  // The bundler uses the sources, too. In the built files each worklet would capture all of react-native.
  moduleNameMapper: { ...android.moduleNameMapper, '^@gorhom/bottom-sheet$': '@gorhom/bottom-sheet/src' },
  testEnvironment: '<rootDir>/test/phone/setup/environment.js',
  setupFiles: [
    '<rootDir>/test/phone/setup/clock.ts',
    reactNative,
    '<rootDir>/test/phone/setup/globals.js',
    ...expo,
    'react-native-gesture-handler/jestSetup',
    '<rootDir>/test/phone/setup/standIns.js',
    '<rootDir>/test/phone/setup/notifications.ts',
    '<rootDir>/test/phone/setup/stores.ts',
    '<rootDir>/test/phone/setup/files.js',
  ],
  transform: { ...android.transform, '\\.[jt]sx?$': js, '\\.mjs$': js },
  transformIgnorePatterns: [
    '/node_modules/(?!.*\\.mjs$)(?!(react-native|@react-native|expo|@expo|@gorhom|d3-))',
    ...android.transformIgnorePatterns.slice(1),
  ],
};
