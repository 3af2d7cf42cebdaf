/** A browser has a time limit of its own. */
export const ask: typeof fetch = (...asked) => fetch(...asked);
