/** The end of a link to a user's page: `users/12">Имя</a>`. */
const USER_MENTION = /users\/(\d+)">([^<]+)<\/a>/;

/** Replaces the first mention of a user by its short form. Of later ones only the name will be left. */
export function mentationChecker(text: string): string {
  const mention = USER_MENTION.exec(text);
  // There may be other links before the mention.
  const start = mention ? text.lastIndexOf('<a ', mention.index) : -1;
  if (!mention || start < 0) return text;
  const [{ length }, id, name] = mention;
  const short = `[${name}](users:${id})`;
  return `${text.slice(0, start)}${short}${text.slice(mention.index + length)}`.replaceAll('&nbsp;', ' ');
}

/** The platform sends emoji as pictures, with the emoji itself as the alternative text. */
export const convertEmojiFromImageTag = (text: string) => text.replace(/<img.*?alt="(.*?)">/g, '$1');

/** A tag, but not "<5 млн", "a < b" or "<anna@mail.ru>". Without its end it must have an attribute. */
const TAG = /<(\/?[a-z][\w:-]*(\s[^<>]*)?\/?>|!--.*?-->|[a-z][\w:-]*\s[^<>]*=[^<>]*$)/gis;

/** Converts texts of comments and messages to plain text. Character entities are not decoded. */
export const CommentService = {
  containsHtmlClass: (text: string) => text.includes('class="'),

  replaceDoubleNewLines: (text: string) => text.replace(/\n{2,}/g, '\n\n'),

  removeHtmlTags: (text: string) =>
    text
      .replace(/<(br|div)>/g, '\n')
      .replace(TAG, ' ')
      .trim(),

  /** Keeps mentions in the form that `useMentionUserLinkMatchers` finds. Only texts with classes have any. */
  commentFormatter(text: string): string {
    const rich = CommentService.containsHtmlClass(text)
      ? convertEmojiFromImageTag(mentationChecker(text))
      : text;
    return CommentService.replaceDoubleNewLines(CommentService.removeHtmlTags(rich)).trim();
  },
};
