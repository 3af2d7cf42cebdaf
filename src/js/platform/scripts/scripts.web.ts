import { ScriptNotLoadedError } from './ScriptNotLoadedError';

/** Left in the first script by `scripts/split.mjs`; while developing there is none, and the bundler loads by itself. */
declare const __scripts:
  | {
      /** The address of the first script; the others stand beside it. */
      home: string;
      /** By its address, what defines the modules of a script that has arrived and not run yet. */
      arrived: Map<string, () => void>;
    }
  | undefined;

const asked = new Map<string, Promise<void>>();

function fetchScript(src: string) {
  const arriving =
    asked.get(src) ??
    new Promise<void>((resolve, reject) => {
      const script = Object.assign(document.createElement('script'), { src });
      script.onload = script.onerror = () => {
        script.remove();
        if (__scripts?.arrived.has(src)) return resolve();
        asked.delete(src);
        reject(new ScriptNotLoadedError(`${src} has not come`));
      };
      document.head.append(script);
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
    // All or none: a module that is defined counts as loaded, so all that it imports must be there too.
    for (const address of addresses) {
      arrived.get(address)?.();
      arrived.delete(address);
    }
  }
  Object.assign(globalThis, { __loadBundleAsync });
}
