const plain = (text: unknown) =>
  String(text ?? '')
    .replace(/\s+/g, ' ')
    .trim();

/** Whether a text that the platform keeps is the one that was sent: the platform may have trimmed it. */
export const isSameText = (sent: unknown, kept: unknown) => plain(sent) === plain(kept);
