/** A message of any chat: one from the platform, or one that was sent or pushed and has no id yet. */
interface ChatItem<Self> {
  readonly id: number | string | undefined;
  readonly hasId: boolean;
  /** Whether a message from the platform may be a copy of this one. */
  isCopiedBy(other: Self): boolean;
  /** Takes over the data of the platform's copy. */
  renew(copy: Self): void;
}

/**
 * Finds the platform's copies of messages without an id. All lists start with the newest. Each copy belongs
 * to only one message, older ones first, so that two messages with the same text both stay.
 */
export function findCopies<Item extends ChatItem<Item>>(messages: readonly Item[], theirs: readonly Item[]) {
  const known = new Set(messages.map(({ id }) => id));
  const copies = theirs.filter(({ id }) => !known.has(id)).reverse();
  for (const message of messages.filter(({ hasId }) => !hasId).reverse()) {
    const at = copies.findIndex((copy) => message.isCopiedBy(copy));
    if (at >= 0) message.renew(copies.splice(at, 1)[0]!);
  }
}

/**
 * Replaces `replaced`, the messages loaded at the time of the request, by the platform's newest ones.
 * Messages sent or pushed since stay before them, and those already loaded keep their objects.
 */
export function withNewest<Item extends ChatItem<Item>>(
  held: readonly Item[],
  newest: readonly Item[],
  replaced: readonly Item[],
): Item[] {
  const known = new Map(held.map((message) => [message.id, message]));
  const gone = new Set(replaced);
  const ids = new Set(newest.map(({ id }) => id));
  return [
    ...held.filter((message) => !gone.has(message) && !ids.has(message.id)),
    ...newest.map((message) => known.get(message.id) ?? message),
  ];
}
