import type { askBeforeUnload as Declared } from './unload';

export const askBeforeUnload: typeof Declared = (wouldLose) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (wouldLose()) event.preventDefault();
  };
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
};
