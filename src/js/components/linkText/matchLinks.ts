import type { StyleProp, TextStyle } from 'react-native';

/** What makes a link of a part of a text. */
export interface LinkMatcher {
  /** Finds every place: it has the flag "g". */
  pattern: RegExp;
  getLinkText: (match: RegExpExecArray) => string;
  onPress?: (match: RegExpExecArray) => void;
  style?: StyleProp<TextStyle>;
}

export interface TextPart {
  text: string;
  link?: { matcher: LinkMatcher; match: RegExpExecArray };
}

/** Cuts a text into plain parts and links. What one matcher has taken is gone for those after it. */
export function matchLinks(text: string, matchers: readonly LinkMatcher[]): TextPart[] {
  let parts: TextPart[] = [{ text }];
  for (const matcher of matchers) {
    parts = parts.flatMap((part) => (part.link ? part : cut(part.text, matcher)));
  }
  return parts;
}

function cut(text: string, matcher: LinkMatcher): TextPart[] {
  const parts: TextPart[] = [];
  let from = 0;
  for (const match of text.matchAll(matcher.pattern)) {
    if (match.index > from) parts.push({ text: text.slice(from, match.index) });
    parts.push({ text: matcher.getLinkText(match), link: { matcher, match } });
    from = match.index + match[0].length;
  }
  if (from < text.length) parts.push({ text: text.slice(from) });
  return parts;
}
