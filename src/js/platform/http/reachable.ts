import { settings } from '../device';

/** Where an address is asked for. Records hold absolute links, and the platform's hosts answer no foreign page. */
export function reachable(address: string): string {
  try {
    const { origin, pathname, search } = new URL(address);
    const passage = settings.passedOn?.[origin];
    return passage ? `${passage}${pathname}${search}` : address;
  } catch {
    return address;
  }
}
