/** "users/12">Имя</a>": what an anchor to a person's page ends with. */
const USER_MENTION = /users\/(\d+)">([^<]+)<\/a>/;

/** Writes the first mention of a person in its short form; later ones stay anchors, of which only the name is shown. */
export function mentationChecker(text: string): string {
  const mention = USER_MENTION.exec(text);
  // Other links may come before it.
  const start = mention ? text.lastIndexOf('<a ', mention.index) : -1;
  if (!mention || start < 0) return text;
  const [{ length }, id, name] = mention;
  const short = `[${name}](users:${id})`;
  return `${text.slice(0, start)}${short}${text.slice(mention.index + length)}`.replaceAll('&nbsp;', ' ');
}

/** Emoji come as pictures whose alternative text is the emoji itself. */
export const convertEmojiFromImageTag = (text: string) => text.replace(/<img.*?alt="(.*?)">/g, '$1');

/** People write "<" as well: "<5 млн", "a < b", "<anna@mail.ru>". One whose end is missing must at least have begun a value. */
const TAG = /<(\/?[a-z][\w:-]*(\s[^<>]*)?\/?>|!--.*?-->|[a-z][\w:-]*\s[^<>]*=[^<>]*$)/gis;

/** Texts that people write to each other, as plain texts. Their character entities stay as they are. */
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
