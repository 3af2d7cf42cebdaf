import { useMemo } from 'react';
import type { LinkMatcher } from '@/components/linkText';
import { ApplicationRouteNavigationService } from '@/services/signedIn';
import { ColorTheme } from '@/theme';

interface MentionLink {
  /** Its first group is the name and its second the id. */
  regexp: RegExp;
  /** The application whose card a press opens. */
  facade_alias: string;
  disabled?: boolean;
}

/** The kinds of mentions, in their short form. */
export const CHAT_MENTION_LINKS: Readonly<Record<'USER', MentionLink>> = {
  USER: { regexp: /\[([^\]]+)\]\(users:(\d+)\)/g, facade_alias: 'user' },
};

/** A link to a record, whose id is in the group `idGroup`. */
export function recordMatcher({
  regexp: pattern,
  facade_alias,
  disabled,
  idGroup,
  getLinkText,
}: MentionLink & { idGroup: number; getLinkText: LinkMatcher['getLinkText'] }): LinkMatcher {
  if (disabled) return { pattern, getLinkText, style: { color: ColorTheme.BLACK } };
  return {
    pattern,
    getLinkText,
    onPress(match) {
      const modelId = Number(match[idGroup]);
      if (!Number.isNaN(modelId)) ApplicationRouteNavigationService.handleEavAlias({ facade_alias, modelId });
    },
  };
}

/** Draws a mentioned person as "@Имя"; a press opens the person's card. */
export const useMentionUserLinkMatchers = (): readonly LinkMatcher[] =>
  useMemo(
    () => [
      recordMatcher({
        ...CHAT_MENTION_LINKS.USER,
        idGroup: 2,
        getLinkText: ([, name]) => `@${name}`,
      }),
    ],
    [],
  );
