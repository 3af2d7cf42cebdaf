/** Lets `import()` load the scripts that the build has cut the app into. It comes before the first one. */
export function setUpScripts(): void;

/** Lets the next visit start without compiling what this one has run so far. It waits for its `turn` before each script. */
export function cacheCompiledCode(turn: () => Promise<void>): Promise<void>;

/** Whether scripts come without the network: in a browser, when the first one came from its cache. */
export function areScriptsAtHand(): boolean;
