import { ScriptNotLoadedError } from './ScriptNotLoadedError';

/** Defined by `scripts/split.mjs` in the first script. Absent in development: the bundler loads scripts. */
declare const __scripts:
  | {
      /** The address of the first script; the others are beside it. */
      home: string;
      /** The scripts that have arrived and not run yet, by address: each call defines the modules of one. */
      arrived: Map<string, () => void>;
    }
  | undefined;

const asked = new Map<string, Promise<void>>();
const compiled = new Set<string>();

/** Resolves when the script has run or failed to come. */
const runScript = (src: string) =>
  new Promise<void>((resolve) => {
    const script = Object.assign(document.createElement('script'), { src });
    script.onload = script.onerror = () => {
      script.remove();
      resolve();
    };
    document.head.append(script);
  });

function fetchScript(src: string) {
  const arriving =
    asked.get(src) ??
    runScript(src).then(() => {
      if (__scripts?.arrived.has(src)) return;
      asked.delete(src);
      throw new ScriptNotLoadedError(`${src} has not come`);
    });
  asked.set(src, arriving);
  return arriving;
}

export function setUpScripts() {
  if (typeof __scripts === 'undefined') return;
  const { home, arrived } = __scripts;
  async function __loadBundleAsync(files: string[]) {
    const addresses = files.map((file) => new URL(file, home).href);
    await Promise.all(addresses.map(fetchScript));
    // Only when all have arrived: a defined module counts as loaded, so its imports must be defined, too.
    for (const address of addresses) {
      arrived.get(address)?.();
      arrived.delete(address);
    }
  }
  Object.assign(globalThis, { __loadBundleAsync });
}

/**
 * Chromium stores a script's compiled code when it runs for the second time, and blocks the page meanwhile.
 * To keep that out of the next start, each script is run again here, which changes nothing.
 */
export async function cacheCompiledCode(turn: () => Promise<void>) {
  if (typeof __scripts === 'undefined' || !('requestIdleCallback' in globalThis)) return;
  for (const src of [__scripts.home, ...asked.keys()]) {
    if (compiled.has(src)) continue;
    compiled.add(src);
    await new Promise((idle) => requestIdleCallback(idle));
    await turn();
    await runScript(src);
  }
}

export function areScriptsAtHand() {
  if (typeof __scripts === 'undefined') return false;
  const [first] = performance.getEntriesByName(__scripts.home) as PerformanceResourceTiming[];
  return first?.transferSize === 0;
}
