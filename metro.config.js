const { getDefaultConfig } = require('expo/metro-config');
const { FileStore } = require('@expo/metro-config/file-store');

const config = getDefaultConfig(__dirname);
// Clones that share one cache would look for each other's files.
config.cacheStores = [new FileStore({ root: `${__dirname}/node_modules/.cache/metro` })];

if (process.argv.includes('start')) {
  // While developing, the bundler's server answers for the platform too.
  require('tsx/cjs');
  const { getRequestListener } = require('@hono/node-server');
  const { createPlatform } = require('./local-platform/createPlatform');
  const platform = createPlatform({ now: new Date(), environment: 'development' });
  const answer = getRequestListener(platform.fetch);
  const local = new Set(['127.0.0.1', '::1', '::ffff:127.0.0.1']);
  config.server = {
    ...config.server,
    enhanceMiddleware: (next) => (request, response, skip) => {
      if (!local.has(request.socket.remoteAddress)) {
        response.writeHead(403).end();
      } else if (
        /^\/(api|oauth|realms|tiles|suggestions|policy|selection|report-owner|settings\.js)\b/.test(
          request.url,
        )
      ) {
        answer(request, response);
      } else {
        next(request, response, skip);
      }
    },
  };
}

module.exports = config;
