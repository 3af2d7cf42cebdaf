const { watchPlugins: _, ...android } = require('jest-expo/android/jest-preset');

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
  // The bundler takes its sources too: its built worklets would each capture all of react-native.
  moduleNameMapper: { ...android.moduleNameMapper, '^@gorhom/bottom-sheet$': '@gorhom/bottom-sheet/src' },
  setupFiles: [
    ...android.setupFiles,
    'react-native-gesture-handler/jestSetup',
    '<rootDir>/test/phone/setup/standIns.js',
    '<rootDir>/test/phone/setup/notifications.ts',
    '<rootDir>/test/phone/setup/keychain.ts',
  ],
  transform: { ...android.transform, '\\.[jt]sx?$': js, '\\.mjs$': js },
  transformIgnorePatterns: [
    '/node_modules/(?!.*\\.mjs$)(?!(react-native|@react-native|expo|@expo|@gorhom|d3-))',
    ...android.transformIgnorePatterns.slice(1),
  ],
};
