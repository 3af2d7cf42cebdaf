import { settings } from '../device';

/** The URL to request. Records hold absolute links, and the platform's hosts allow no cross-origin requests. */
export function reachable(address: string): string {
  try {
    const { origin, pathname, search } = new URL(address);
    const passage = settings.passedOn?.[origin];
    return passage ? `${passage}${pathname}${search}` : address;
  } catch {
    return address;
  }
}
