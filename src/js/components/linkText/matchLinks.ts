import type { StyleProp, TextStyle } from 'react-native';

/** Finds parts of a text that become links. */
export interface LinkMatcher {
  /** Needs the flag "g", to find all places. */
  pattern: RegExp;
  getLinkText: (match: RegExpExecArray) => string;
  onPress?: (match: RegExpExecArray) => void;
  style?: StyleProp<TextStyle>;
}

export interface TextPart {
  text: string;
  link?: { matcher: LinkMatcher; match: RegExpExecArray };
}

/** Splits a text into plain parts and links. Later matchers do not see what an earlier one has found. */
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
