// A browser can run the app in several tabs over one storage; a phone runs it once.

/** Runs the work when no other instance of the app does work of that name. */
export function exclusively<T>(name: string, work: () => Promise<T>): Promise<T>;

/** What has just been stored. */
export type SessionNews = 'signed in' | 'signed out';

/** Tells the other instances. */
export function tellOthers(news: SessionNews): void;

/** Hears it from another instance, once this one can read it too. */
export function onTold(news: SessionNews, listener: () => void): void;

/** Starts this instance again from what is stored. */
export function startAnew(): void;
