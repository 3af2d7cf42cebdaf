const { withInfoPlist } = require('expo/config-plugins');

/** Removes the mode for regular background fetches, which a library adds. Pushes have their own. */
module.exports = (config) =>
  withInfoPlist(config, (given) => {
    const { modResults } = given;
    modResults.UIBackgroundModes = modResults.UIBackgroundModes?.filter((mode) => mode !== 'fetch');
    return given;
  });
