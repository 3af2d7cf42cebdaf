import { useEffect, useState } from 'react';
import { ScriptNotLoadedError } from '@/platform/scripts';
import { reportFault } from '@/services/analytics';

const AGAIN_AFTER = 3000;

const loaded = new WeakMap<object, object>();

/**
 * A module that a view can be drawn without: nothing until it has come, and asked for again while the connection is
 * lost. `load` is made once, outside the view: `const loadChart = () => import('./Chart')`.
 */
export function useScript<T extends object>(load: () => Promise<T>): T | undefined {
  const [, setArrived] = useState<T>();
  const module = loaded.get(load) as T | undefined;
  useEffect(() => {
    if (module) return;
    let isWanted = true;
    async function ask() {
      if (!isWanted) return;
      try {
        const arrived = await load();
        loaded.set(load, arrived);
        setArrived(() => arrived);
      } catch (failure) {
        if (failure instanceof ScriptNotLoadedError) setTimeout(ask, AGAIN_AFTER);
        else reportFault('A script cannot be run', failure);
      }
    }
    void ask();
    return () => {
      isWanted = false;
    };
  }, [load, module]);
  return module;
}
