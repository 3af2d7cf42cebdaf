import { api_eav_endpoint } from './urls';

/** A new record, or a request to one that exists. Searches are posted too. */
const WRITES = /^\/[^/]+\/(\d+(\/|$)|[\w-]*create)/;

let made = 0;

/** How often the person has made, changed or removed a record since the app started. */
export const countRecordChanges = () => made;

export function noteRecordChange(url: string, method = 'GET') {
  if (method !== 'GET' && url.startsWith(api_eav_endpoint) && WRITES.test(url.slice(api_eav_endpoint.length)))
    made += 1;
}
