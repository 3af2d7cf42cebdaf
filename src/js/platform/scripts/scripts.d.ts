/** Lets `import()` load the scripts into which the build splits the app. Called before the first one. */
export function setUpScripts(): void;

/** Stores the compiled code of the scripts for the next visit. Waits for `turn` before each script. */
export function cacheCompiledCode(turn: () => Promise<void>): Promise<void>;

/** Whether scripts come without the network: in a browser, when the first one came from its cache. */
export function areScriptsAtHand(): boolean;
