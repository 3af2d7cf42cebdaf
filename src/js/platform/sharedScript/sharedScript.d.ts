/** Loads what the screens of a session share; until somebody signs in, a page does without it. */
export function loadSharedScript(): Promise<void>;
