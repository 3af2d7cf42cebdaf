/** Has a browser ask before it leaves the page while `wouldLose` says so. Returns a disposer. A phone has no page. */
export function askBeforeUnload(wouldLose: () => boolean): () => void;

/** Whether another tab of the browser would lose something if the person signed out. */
export function wouldOthersLose(): Promise<boolean>;

/** Lets `go` lead away from the page, or to another program, without that question. */
export function leaveUnasked(go: () => void): void;
