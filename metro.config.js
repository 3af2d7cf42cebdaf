const { writeFileSync } = require('node:fs');
const { join, relative, sep } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { FileStore } = require('@expo/metro-config/file-store');

const config = getDefaultConfig(__dirname);
// Each clone has a cache of its own: in a shared one it would find paths of the others.
config.cacheStores = [new FileStore({ root: `${__dirname}/node_modules/.cache/metro` })];
// Both are written into the bundled files, so a change of either makes the cached ones invalid.
config.cacheVersion = `${process.env.EXPO_PUBLIC_USE_RN_FETCH} ${__dirname}`;

/** Warns of settings that are missing: a phone has no server that would send them, so they are built in. */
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

// Russian letters stay as they are, with two bytes each. Escaped they would take six.
config.transformer.minifierConfig.output.ascii_only = false;

// In a browser icons are plain SVG elements, so the first script does not need the drawing library.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' &&
  name === 'react-native-svg' &&
  context.originModulePath.includes('lucide-react-native')
    ? { type: 'sourceFile', filePath: join(__dirname, 'src/js/platform/shapes/shapes.web.ts') }
    : context.resolveRequest(context, name, platform);

/** Writes down which module imports which, for `scripts/split.mjs`. */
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
  // Expo recognises its own serializer by the function's properties, so they are copied.
  config.serializer.customSerializer = Object.assign(async (entry, before, graph, options) => {
    const bundle = await serialize(entry, before, graph, options);
    writeGraph(process.env.GRAPH_FILE, graph, options);
    return bundle;
  }, serialize);
}

if (process.argv.includes('start')) {
  // During development the bundler's server also plays the platform.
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
  // A phone gets the settings with its script. It replaces this address with that of the bundler's server.
  process.env.EXPO_PUBLIC_SETTINGS = JSON.stringify(appSettings('http://localhost', 'development'));
  const { rewriteRequestUrl } = config.server;
  config.server = {
    ...config.server,
    // One script with all screens: separate ones would each contain nearly the whole app.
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
