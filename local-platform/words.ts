/** A text for comparisons: in lower case, and with "е" instead of "ё". */
export const fold = (text: string) => text.toLowerCase().replaceAll('ё', 'е');

export const holds = (text: string, typed: string) => fold(text).includes(fold(typed));

/** A hyphen separates words, too, so that half of a double name finds it. */
export const wordsOf = (text: string) =>
  fold(text)
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

/** Whether each searched word is the beginning of a known one, in any order. */
export const areAmong = (asked: readonly string[], known: readonly string[]) =>
  asked.every((word) => known.some((one) => one.startsWith(word)));

/** Returns a function that tells whether a text has words that start with the typed ones. */
export const finder = (typed: string) => {
  const asked = wordsOf(typed);
  return (text: string) => areAmong(asked, wordsOf(text));
};

export const digits = (value: unknown) => String(value).replace(/\D/g, '');
