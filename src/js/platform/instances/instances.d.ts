// A browser can run the app in several tabs over one storage; a phone runs it once.

/** Runs the work, but not while another instance of the app does work of the same name. */
export function exclusively<T>(name: string, work: () => Promise<T>): Promise<T>;

/** What has just changed in the stored session. */
export type SessionNews = 'signed in' | 'signed out';

/** Tells the other instances of the app. */
export function tellOthers(news: SessionNews): void;

/** Calls the listener when another instance has told the news, and this one can read what was stored. */
export function onTold(news: SessionNews, listener: () => void): void;

/** Restarts this instance with the stored session, if there is one. */
export function startAnew(): void;
