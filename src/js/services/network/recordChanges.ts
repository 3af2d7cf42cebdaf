import { api_eav_endpoint } from './urls';

/** The paths that change or create a record. Searches are posted, too, but have other paths. */
const WRITES = /^\/[^/]+\/(\d+(\/|$)|[\w-]*create)/;

let made = 0;

/** How often the user has created, changed or removed a record since the app started. */
export const countRecordChanges = () => made;

export function noteRecordChange(url: string, method = 'GET') {
  if (method !== 'GET' && url.startsWith(api_eav_endpoint) && WRITES.test(url.slice(api_eav_endpoint.length)))
    made += 1;
}
