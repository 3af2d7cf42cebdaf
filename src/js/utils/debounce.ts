/** Delays of debounced actions in milliseconds. */
export const DebounceConstants = {
  textInput: 200,
  textInputWithFetch: 800,
  textInputEavUpdate: 200,
  metaFormsUpdate: 500,
  DELETE_ITEM: 600,
  UPDATE_FORM: 400,
  TAB_CHANGE: 200,
  FILTER_SEARCH: 500,
  MAP_GESTURE_CHANGE: 300,
  MAP_GESTURE_SELECT: 200,
  WRAP_SELECTED: 300,
  LAYOUT_FIElDS: 500,
  LOGOUT: 200,
  CHART_ACTIVATED: 100,
} as const;

export interface Debounced<Args extends unknown[]> {
  (...args: Args): void;
  /** Forgets a waiting call. */
  cancel(): void;
  /** Runs a waiting call now. */
  flush(): void;
}

/** Runs `run` once, `delay` after the last call of a burst, with that call's arguments. */
export function debounce<Args extends unknown[]>(
  run: (...args: Args) => void,
  delay: number,
): Debounced<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: Args | undefined;
  const cancel = () => {
    clearTimeout(timer);
    waiting = undefined;
  };
  const flush = () => {
    const args = waiting;
    cancel();
    if (args) run(...args);
  };
  const call = (...args: Args) => {
    clearTimeout(timer);
    waiting = args;
    timer = setTimeout(flush, delay);
  };
  return Object.assign(call, { cancel, flush });
}

/** Debounces a function by one of the named delays. */
export const debounceHof = <Args extends unknown[]>(
  run: (...args: Args) => void,
  delay: keyof typeof DebounceConstants,
): Debounced<Args> => debounce(run, DebounceConstants[delay]);
