import { DebounceConstants, type Debounced, debounce } from '@/utils/debounce';

/** The function, run once the named delay after the last call of a burst. */
export const debounceHof = <Args extends unknown[]>(
  run: (...args: Args) => void,
  delay: keyof typeof DebounceConstants,
): Debounced<Args> => debounce(run, DebounceConstants[delay]);
