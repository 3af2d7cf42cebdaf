/** Lets a browser ask before the page is left, if `wouldLose` returns true. Returns a disposer. */
export function askBeforeUnload(wouldLose: () => boolean): () => void;

/** Whether a sign-out would lose something in another tab of the browser. */
export function wouldOthersLose(): Promise<boolean>;

/** Lets `go` lead away from the page, or to another program, without that question. */
export function leaveUnasked(go: () => void): void;
