const { writeFileSync } = require('node:fs');
const { join, relative, sep } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { FileStore } = require('@expo/metro-config/file-store');

const config = getDefaultConfig(__dirname);
// Clones that share one cache would look for each other's files.
config.cacheStores = [new FileStore({ root: `${__dirname}/node_modules/.cache/metro` })];
// The cache would otherwise keep what is written into the bundled files: the setting, and where the project lay before.
config.cacheVersion = `${process.env.EXPO_PUBLIC_USE_RN_FETCH} ${__dirname}`;

/** A phone has no server beside it that would tell it the settings. */
function tellMissingSettings() {
  const { extra = {} } = require('./app.json').expo;
  const needed = ['baseUrl', 'clientId', 'clientSecret', 'tilesUrl', 'suggestionsUrl'];
  const missing = needed.filter((name) => !extra[name]);
  if (missing.length) console.warn(`For a phone "extra" in app.json lacks ${missing.join(', ')}.`);
}

config.transformer.getTransformOptions = async (_, { dev, platform }) => {
  if (!dev && platform !== 'web') tellMissingSettings();
  // A module runs when one of its exports is first used, not when it is imported; only a bare import runs it at once.
  return { transform: { experimentalImportSupport: true, inlineRequires: true } };
};

// A Russian letter takes two bytes as it is, and six as an escape.
config.transformer.minifierConfig.output.ascii_only = false;

// In a browser icons are plain elements, and the drawing library comes only with what needs more.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' &&
  name === 'react-native-svg' &&
  context.originModulePath.includes('lucide-react-native')
    ? { type: 'sourceFile', filePath: join(__dirname, 'src/js/platform/shapes/shapes.web.ts') }
    : context.resolveRequest(context, name, platform);

/** Who imports whom, for `scripts/split.mjs`. */
function writeGraph(file, graph, { createModuleId }) {
  const nodes = [...graph.dependencies.values()].map(({ path, dependencies }) => {
    const imported = (asyncType) =>
      [...dependencies.values()]
        .filter(({ absolutePath, data }) => absolutePath && (data.data.asyncType ?? null) === asyncType)
        .map(({ absolutePath }) => createModuleId(absolutePath));
    const own = relative(__dirname, path).replaceAll(sep, '/');
    return [createModuleId(path), { path: own, needs: imported(null), loads: imported('async') }];
  });
  writeFileSync(file, JSON.stringify(Object.fromEntries(nodes)));
}

if (process.env.GRAPH_FILE) {
  const serialize = config.serializer.customSerializer;
  // Expo knows its own serializer by the properties of the function.
  config.serializer.customSerializer = Object.assign(async (entry, before, graph, options) => {
    const bundle = await serialize(entry, before, graph, options);
    writeGraph(process.env.GRAPH_FILE, graph, options);
    return bundle;
  }, serialize);
}

if (process.argv.includes('start')) {
  // While developing, the bundler's server answers for the platform too.
  require('tsx/cjs');
  const { getRequestListener } = require('@hono/node-server');
  const { createPlatform } = require('./local-platform/createPlatform');
  const { appSettings } = require('./local-platform/engine/settings');
  const platform = createPlatform({ now: new Date(), environment: 'development' });
  const answer = getRequestListener(platform.fetch);
  const firstPart = (path) => path.split(/[/?]/)[1];
  const known = new Set(platform.routes.map(({ path }) => firstPart(path)));
  const local = new Set(['127.0.0.1', '::1', '::ffff:127.0.0.1']);
  const isOpen = Boolean(process.env.NETWORK);
  // A phone has no page to read its settings from. It puts the address there that its script came from.
  process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify(appSettings('http://localhost', 'development'));
  const { rewriteRequestUrl } = config.server;
  config.server = {
    ...config.server,
    // A phone asks for each screen's script on its own, and would get nearly the whole app with it again.
    rewriteRequestUrl(url) {
      const asked = rewriteRequestUrl(url);
      return /\bplatform=(android|ios)\b/.test(asked) ? asked.replace('lazy=true', 'lazy=false') : asked;
    },
    enhanceMiddleware: (next) => (request, response, skip) => {
      if (!isOpen && !local.has(request.socket.remoteAddress)) {
        response.writeHead(403).end();
      } else if (known.has(firstPart(request.url))) {
        answer(request, response);
      } else {
        next(request, response, skip);
      }
    },
  };
}

module.exports = config;
