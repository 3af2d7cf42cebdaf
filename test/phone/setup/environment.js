require('tsx/cjs');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const { createPlatform } = require('../../../local-platform/createPlatform');
const { START, shiftClock } = require('../../clock');

/** The platform runs outside: inside, the phone's `fetch`, `FormData` and `Response` replace Node's. */
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.putClockBack = shiftClock(START - Date.now());
    // One platform for the whole walk, so changes of a step stay for the next ones.
    this.global.localPlatform = createPlatform({ now: new Date(START), environment: 'development' });
  }

  async teardown() {
    this.putClockBack();
    await super.teardown();
  }
};
