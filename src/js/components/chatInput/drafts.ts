import { watchUnsaved } from '@/services/leaving';
import { onSignOut } from '@/services/session';
import { ChatInputModel } from './ChatInputModel';

const drafts = new Map<string, ChatInputModel>();
let stopWatching = () => {};

/** The unsent text and files of a chat or record. Kept until they are sent or the user signs out. */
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
