const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Marks that a person types; the others only appear between groups. */
const isTypedMark = (character = '') => /[.,-]/.test(character);

/** Where the caret belongs once `typed` is shown as `shown`: after the same digit. */
export function caretAfterShaping(typed: string, at: number, shown: string, erasedAhead = false): number {
  const before = digitsOf(typed.slice(0, at));
  const places = [...shown.matchAll(/\d/g)].map(({ index }) => index);
  // A full text has given way to the digit that was typed into it.
  if (places.length < before.length) return shown.length;
  // Where digits before the caret were dropped (a leading zero, a refused key), those after it tell its place.
  const count = digitsOf(shown).startsWith(before)
    ? before.length
    : Math.max(0, places.length - digitsOf(typed.slice(at)).length);
  // A separator that reappears when erased must not trap the caret.
  if (erasedAhead) return places[count] ?? shown.length;
  const place = (places[count - 1] ?? -1) + 1;
  return isTypedMark(typed[at - 1]) && isTypedMark(shown[place]) ? place + 1 : place;
}
