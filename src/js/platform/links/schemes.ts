/** What the app itself leads to: pages, calls, letters and the messengers of a client. */
const schemes = new Set(['http:', 'https:', 'tel:', 'mailto:', 'sms:', 'viber:', 'geo:']);

/** Links come from records and messages too, so nothing else (scripts, files, other apps) is handed to the system. */
export function knownLink(url: string): URL {
  const link = new URL(url);
  if (!schemes.has(link.protocol)) throw new Error(`Links of the kind "${link.protocol}" are not opened`);
  return link;
}
