import { watchUnsaved } from '@/services/leaving';
import { onSignOut } from '@/services/session';
import { ChatInputModel } from './ChatInputModel';

const drafts = new Map<string, ChatInputModel>();
let stopWatching = () => {};

/** What was written under this key and not sent yet. It is kept for this person until it is sent, or they sign out. */
export function draftOf(key: string): ChatInputModel {
  const known = drafts.get(key);
  if (known) return known;
  if (drafts.size === 0) {
    stopWatching = watchUnsaved({ holds: () => [...drafts.values()].some(({ isEmpty }) => !isEmpty) });
  }
  const draft = new ChatInputModel();
  drafts.set(key, draft);
  return draft;
}

onSignOut('conferences', () => {
  for (const draft of drafts.values()) draft.takeBack();
});

onSignOut('typed', () => {
  drafts.clear();
  stopWatching();
});
