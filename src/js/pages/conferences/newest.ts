/** A message of any chat: one of the platform's, or one that was written or pushed here and has no id yet. */
interface ChatItem<Self> {
  readonly id: number | string | undefined;
  readonly hasId: boolean;
  /** Whether that one of the platform's may be this message. */
  isCopiedBy(other: Self): boolean;
  /** Takes what the platform says of it. */
  renew(copy: Self): void;
}

/**
 * Finds the copies of those messages that have no id yet. All lists have the newest first. Each copy stands for one
 * message, the older first: of two equal ones neither vanishes.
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
 * Puts the platform's newest messages in the place of `replaced`, which were held when they were asked for. What was
 * written or pushed since stays before them, and a message that is held already stays the same object.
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
