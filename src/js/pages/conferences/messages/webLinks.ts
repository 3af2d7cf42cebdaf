import type { LinkMatcher } from '@/components/linkText';
import { openLink } from '@/eav/fields/html/openLink';

/** Without a scheme only well-known top-level domains count: "договор.pdf" and "т.е." are no addresses. */
const BARE_HOST = String.raw`(?:[a-zа-яё\d-]{1,63}\.){1,5}(?:ru|su|рф|com|net|org|info|io|me|pro)(?![a-zа-яё\d@-])`;
/** The punctuation after an address belongs to the sentence. */
const REST = String.raw`[^\s<>"«»]*[^\s<>"«».,;:!?)]`;
/** Where an address can begin: not inside a word, a mail address or a link of another scheme. */
const START = String.raw`(?<![a-zа-яё\d@./-])`;

export const addressOf = (link: string) => (/^https?:\/\//i.test(link) ? link : `https://${link}`);

/** Finds web addresses. A press opens one outside the app. */
export const webLinkMatcher: LinkMatcher = {
  pattern: new RegExp(`${START}(?:(?:https?://|www\\.)${REST}|${BARE_HOST}(?:/(?:${REST})?)?)`, 'gi'),
  getLinkText: ([link]) => link,
  onPress: ([link]) => void openLink(addressOf(link)),
  style: { textDecorationLine: 'underline' },
};
