import type { LinkMatcher } from '@/components/linkText';
import { CHAT_MENTION_LINKS, recordMatcher } from '@/components/mentions';
import { AppRoutesDictionary } from '@/services/navigation';

/** Finds links to the records of one application, such as "/bid/15". */
export const createMentionLink = (alias: string) => ({
  regexp: new RegExp(`/${alias}/(\\d+)`, 'g'),
  facade_alias: alias,
});

/** Shows this title instead of links to records that the app can open. */
export const createRelationMatchers = (title: string): LinkMatcher[] => {
  const getLinkText = () => `"${title}"`;
  return [
    ...[...AppRoutesDictionary.keys()].map((alias) =>
      recordMatcher({ ...createMentionLink(alias), idGroup: 1, getLinkText }),
    ),
    ...Object.values(CHAT_MENTION_LINKS).map((link) => recordMatcher({ ...link, idGroup: 2, getLinkText })),
  ];
};
