// Cuts the browser's one bundle into scripts. The bundler's own way puts whatever two screens share into one common
// script, which grows with every screen and which all of them wait for.
import { createHash } from 'node:crypto';

/**
 * @typedef {{ path: string, needs: number[], loads: number[] }} Node
 *   A module: what it imports at once, and what by `import()`.
 * @typedef {{ name: string, modules: Set<number>, after: Script[] }} Script
 *   Runs after the scripts in `after`. Together they have all that its modules import at once.
 */

export const FIRST_TAB = 'src/js/pages/desktop/DesktopsMainPage.tsx';
export const GESTURE_LIBRARIES = /node_modules\/react-native-(reanimated|gesture-handler|worklets)\//;

/**
 * Scripts on which others depend, in the order in which a session loads them. If a script needs less than
 * `worth` characters of one, it gets its own copy of those modules and does not wait for it.
 */
const SHARED = [
  { name: 'firstTab', from: (path) => path === FIRST_TAB, worth: 5_000 },
  { name: 'configurations', from: (path) => path === 'src/js/app/configurations.ts', worth: 30_000 },
  { name: 'formConfigurations', from: (path) => path === 'src/js/app/formConfigurations.ts', worth: 60_000 },
  { name: 'gestures', from: (path) => GESTURE_LIBRARIES.test(path), worth: 60_000 },
];

const unknownForm = (what) => new Error(`The bundle has a form that cannot be cut into scripts: ${what}.`);

/** The text before the first module, the modules by id, and the calls that start the app. */
function readBundle(bundle, graph) {
  const end = bundle.search(/(\n__r\(\d+\);)+\s*$/);
  if (end < 0) throw unknownForm('it does not end by starting the app');
  const [runtime, ...definitions] = bundle.slice(0, end).split(/\n(?=__d\()/);
  const code = new Map();
  for (const definition of definitions) {
    const [tail, id, list] = /,(\d+),(\[[\d,nul]*\])\);\s*$/.exec(definition) ?? [];
    const node = graph[id];
    if (!node) throw unknownForm(`no known module ends with "${definition.slice(-60)}"`);
    if ([...node.needs, ...node.loads].some((other) => !JSON.parse(list).includes(other)))
      throw unknownForm(`the dependencies of ${node.path} are not those of the graph`);
    // `import()` finds its scripts in the `paths` of its module's dependencies.
    const dependencies = node.loads.length ? `{...${list},paths:__scripts.of}` : list;
    code.set(Number(id), `${definition.slice(0, -tail.length)},${id},${dependencies});`);
  }
  return { runtime, code, starts: bundle.slice(end) };
}

function reach(graph, roots) {
  const found = new Set(roots);
  for (const id of found) for (const other of graph[id].needs) found.add(other);
  return found;
}

const withEarlier = (scripts) => [...new Set(scripts.flatMap((script) => [...script.after, script]))];
const nameOf = (path) => /([^/]+?)(\/index)?(\.\w+)+$/.exec(path)[1];
export const hashOf = (content) => createHash('sha256').update(content).digest('hex').slice(0, 10);

/**
 * Returns the `entry` script, the other `scripts` and, for each module that an `import()` loads, the scripts
 * `of` it.
 *
 * @param {string} bundle
 * @param {Record<number, Node>} graph
 */
export function split(bundle, graph, shared = SHARED) {
  const { runtime, code, starts } = readBundle(bundle, graph);
  const inEntry = reach(graph, starts.match(/\d+/g).map(Number));
  const weight = (ids) => ids.reduce((sum, id) => sum + code.get(id).length, 0);
  const finish = (name, ids, wrap) => {
    const text = wrap(ids.map((id) => code.get(id)).join('\n'));
    const parts = ids.map((id) => ({ path: graph[id].path, code: code.get(id) }));
    return { file: `${name}-${hashOf(text)}.js`, text, parts };
  };

  const bases = [];
  function scriptFor(name, roots) {
    const needed = [...reach(graph, roots)].filter((id) => !inEntry.has(id));
    const after = withEarlier(
      bases.filter(({ modules, worth }) => {
        const met = needed.filter((id) => modules.has(id));
        return met.length === modules.size || weight(met) >= worth;
      }),
    );
    const own = needed.filter((id) => !after.some(({ modules }) => modules.has(id)));
    // A loaded script does nothing yet: the loader runs it when those before it are there.
    const wrap = (modules) => `__scripts.arrived.set(document.currentScript.src,()=>{\n${modules}\n});`;
    return { ...finish(name, own, wrap), modules: new Set(own), after };
  }

  for (const { name, from, worth } of shared) {
    const script = scriptFor(
      name,
      [...code.keys()].filter((id) => from(graph[id].path)),
    );
    if (script.modules.size) bases.push({ ...script, worth });
  }

  const of = new Map();
  for (const id of new Set([...code.keys()].flatMap((one) => graph[one].loads))) {
    const script = scriptFor(nameOf(graph[id].path), [id]);
    of.set(id, script.modules.size ? [...script.after, script] : script.after);
  }

  const files = Object.fromEntries([...of].map(([id, scripts]) => [id, scripts.map(({ file }) => file)]));
  const table = `var __scripts={arrived:new Map,home:document.currentScript.src,of:${JSON.stringify(files)}};`;
  // The page runs its scripts again for the browser's code cache, which must not start the app a second time.
  const startOnce = (modules) => `if(!self.__scripts){\n${runtime}\n${table}\n${modules}${starts}\n}`;
  return {
    entry: finish('index', [...inEntry], startOnce),
    scripts: [...new Set([...of.values()].flat())],
    of: new Map([...of].map(([id, scripts]) => [graph[id].path, scripts])),
  };
}
