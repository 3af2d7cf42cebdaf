import { WordedError } from '@/utils/WordedError';

/** The links that may be opened: pages, calls, emails, messengers and maps. */
const schemes = new Set(['http', 'https', 'tel', 'mailto', 'sms', 'viber', 'geo']);

/**
 * The scheme of a link that may be handed to the system. Links come from records and messages too, so all
 * other schemes (scripts, files, other apps) are refused. Callers show the failure to the user.
 */
export function knownScheme(url: string): string {
  const scheme = /^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase();
  if (!scheme || !schemes.has(scheme)) throw new WordedError('Неизвестный вид ссылки');
  return scheme;
}
