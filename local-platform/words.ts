/** A text as searches compare it: whatever its case, and "ё" like "е". */
export const fold = (text: string) => text.toLowerCase().replaceAll('ё', 'е');

export const holds = (text: string, typed: string) => fold(text).includes(fold(typed));

/** A hyphen parts words too: half of a double name finds it. */
export const wordsOf = (text: string) =>
  fold(text)
    .split(/[^\p{L}\p{N}]+/u)
    .filter(Boolean);

/** Whether each of the asked words begins a known one, in any order. */
export const areAmong = (asked: readonly string[], known: readonly string[]) =>
  asked.every((word) => known.some((one) => one.startsWith(word)));

/** Finds the texts that somebody may mean by what they have typed. */
export const finder = (typed: string) => {
  const asked = wordsOf(typed);
  return (text: string) => areAmong(asked, wordsOf(text));
};

export const digits = (value: unknown) => String(value).replace(/\D/g, '');
