const kit = require('@react-native/jest-preset/jest/resolver');
const worklets = require('react-native-worklets/jest/resolver');

/** Jest accepts one resolver, but two libraries have their own. */
module.exports = (request, options) =>
  worklets(request, {
    ...options,
    defaultResolver: (path, { extensions }) => kit(path, { ...options, extensions }),
  });
