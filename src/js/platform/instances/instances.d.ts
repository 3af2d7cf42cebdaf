// A browser can run the app in several tabs over one storage; a phone runs it once.

/** Runs the work when no other instance of the app does work of that name. */
export function exclusively<T>(name: string, work: () => Promise<T>): Promise<T>;

/** Starts this instance again from what is stored. */
export function startAnew(): void;
