export const stringReverse = (text: string) => [...text].reverse().join('');

/** Initials: the first letters of the first `lettersCount` pieces of a text. */
export function takeFirstLetters(given: { str: string; separator?: string; lettersCount?: number }): string;
export function takeFirstLetters(given: {
  str?: string | null;
  separator?: string;
  lettersCount?: number;
}): string | undefined;
export function takeFirstLetters({
  str,
  separator = ' ',
  lettersCount = 2,
}: {
  str?: string | null;
  separator?: string;
  lettersCount?: number;
}) {
  if (str === undefined || str === null) return undefined;
  // Cut by whole characters, so that an emoji in a name is not torn in two.
  const pieces = separator === '' ? [...str] : str.split(separator);
  return pieces
    .slice(0, lettersCount)
    .map((piece) => [...piece][0] ?? '')
    .join('');
}

export const replaceAllSpacesInStr = (text: string, replacement = '') => text.split(' ').join(replacement);

/** "квартира, 2-к" becomes "Квартира, 2-к". */
export const stringUpperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** What was put into `before` to make `text`; nothing if some of it was replaced. */
export function insertedText(before: string, text: string): string | undefined {
  const length = text.length - before.length;
  if (length <= 0) return undefined;
  if (text.endsWith(before)) return text.slice(0, length);
  for (let at = before.length; at > 0; at--) {
    if (text.slice(0, at) + text.slice(at + length) === before) return text.slice(at, at + length);
  }
  return undefined;
}
