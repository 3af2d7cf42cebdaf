import { api_eav_endpoint } from './urls';

/** The paths that change or create a record. Searches are posted, too, but have other paths. */
const WRITES = /^\/[^/]+\/(\d+(\/|$)|[\w-]*create)/;

let made = 0;
const listeners = new Set<(sentAt: number) => void>();

/** How often the user has created, changed or removed a record since the app started. */
export const countRecordChanges = () => made;

/** Calls the listener after each change, with the time at which it was sent. Returns a disposer. */
export function onRecordChange(listener: (sentAt: number) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function noteRecordChange({ url, method = 'GET' }: { url: string; method?: string }, sentAt: number) {
  if (method === 'GET' || !url.startsWith(api_eav_endpoint)) return;
  if (!WRITES.test(url.slice(api_eav_endpoint.length))) return;
  made += 1;
  for (const listener of [...listeners]) listener(sentAt);
}
