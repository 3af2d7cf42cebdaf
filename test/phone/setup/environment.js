require('tsx/cjs');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const { createPlatform } = require('../../../local-platform/createPlatform');
const { START, shiftClock } = require('../../clock');

/** The platform stays outside: within, the phone's own `fetch`, `FormData` and `Response` take the place of Node's. */
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.putClockBack = shiftClock(START - Date.now());
    // One for the whole walk: what a step changes in its records stays changed.
    this.global.localPlatform = createPlatform({ now: new Date(START), environment: 'development' });
  }

  async teardown() {
    this.putClockBack();
    await super.teardown();
  }
};
