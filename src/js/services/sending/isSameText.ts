const plain = (text: unknown) =>
  String(text ?? '')
    .replace(/\s+/g, ' ')
    .trim();

/** Whether the platform keeps a text that was sent, which it may have trimmed. */
export const isSameText = (sent: unknown, kept: unknown) => plain(sent) === plain(kept);
