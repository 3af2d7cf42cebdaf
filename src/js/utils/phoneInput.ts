import { replaceAllNonNumericChars } from './phone';

/** The length of a whole number: "(999)-123-45-67". */
export const PHONE_INPUT_LENGTH = 15;

/** A national number as it is typed, its digits grouped as far as they go. */
export function formatPhoneNumber(text: string): string {
  if (text.length >= PHONE_INPUT_LENGTH) return text.slice(0, PHONE_INPUT_LENGTH);
  const digits = replaceAllNonNumericChars(text);
  if (digits.length > 10) return formatPhoneNumber(text.slice(0, 10));
  const groups = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6, 8), digits.slice(8)].filter(
    Boolean,
  );
  return groups.map((group, index) => ['(', ')-', '-', '-'][index] + group).join('');
}
