const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Marks that the user types. All others are added between groups. */
const isTypedMark = (character = '') => /[.,-]/.test(character);

/** Where the caret belongs once `typed` is shown as `shown`: after the same digit. */
export function caretAfterShaping(typed: string, at: number, shown: string, erasedAhead = false): number {
  const before = digitsOf(typed.slice(0, at));
  const places = [...shown.matchAll(/\d/g)].map(({ index }) => index);
  // The input was full, and the new digit has replaced its text.
  if (places.length < before.length) return shown.length;
  // If digits before the caret were removed (a leading zero, a refused key), those after it give its place.
  const count = digitsOf(shown).startsWith(before)
    ? before.length
    : Math.max(0, places.length - digitsOf(typed.slice(at)).length);
  // An erased separator appears again: the caret must still move past it.
  if (erasedAhead) return places[count] ?? shown.length;
  const place = (places[count - 1] ?? -1) + 1;
  return isTypedMark(typed[at - 1]) && isTypedMark(shown[place]) ? place + 1 : place;
}
