const { withInfoPlist } = require('expo/config-plugins');

/** The library of background tasks also orders this mode, which only regular fetches need: a push has its own. */
module.exports = (config) =>
  withInfoPlist(config, (given) => {
    const { modResults } = given;
    modResults.UIBackgroundModes = modResults.UIBackgroundModes?.filter((mode) => mode !== 'fetch');
    return given;
  });
