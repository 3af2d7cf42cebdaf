/** Runs tasks in order, at most `atOnce` at a time. A task that fails does not stop the next ones. */
export function takeTurns(atOnce = 1) {
  let free = atOnce;
  const waiting: (() => void)[] = [];
  return async <T>(task: () => Promise<T>): Promise<T> => {
    if (free > 0) free -= 1;
    else await new Promise<void>((go) => waiting.push(go));
    try {
      return await task();
    } finally {
      const next = waiting.shift();
      if (next) next();
      else free += 1;
    }
  };
}
