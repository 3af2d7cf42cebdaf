import { WordedError } from '@/utils/WordedError';

/** What the app itself leads to: pages, calls, letters and the messengers of a client. */
const schemes = new Set(['http', 'https', 'tel', 'mailto', 'sms', 'viber', 'geo']);

/**
 * The scheme of a link that may be handed to the system. Links come from records and messages too, so nothing else
 * (scripts, files, other apps) passes. Callers show the failure to the person.
 */
export function knownScheme(url: string): string {
  const scheme = /^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  if (!scheme || !schemes.has(scheme)) throw new WordedError('Неизвестный вид ссылки');
  return scheme;
}
