/** @jest-environment node */
import { caretAfterShaping } from './caretAfterShaping';

test.each<[string, string, string, boolean?]>([
  ['a digit erased', '4 |00 000', '4|00 000'],
  ['a digit put in', '47|00 000', '4 7|00 000'],
  ['a gap erased', '4|500', '4| 500'],
  ['a decimal mark put in', '1 5,|00', '15.|00'],
  ['a minus put in', '-|1 500', '-|1 500'],
  ['a leading zero dropped', '0|1 500', '|1 500'],
  ['the last decimal pushed out', '12.5|34', '12.5|3'],
  ['a key refused', '(812)-59|55-35-35', '(812)-5|55-35-35'],
  ['a digit of a phone erased', '(916)-1|3-45-67', '(916)-1|34-56-7'],
  ['a digit typed into a full date, which begins anew', '16.12.200|26', '0|'],
  ['a gap erased from before it', '4|500', '4 |500', true],
])('the caret after %s', (...[, typed, shown, erasedAhead]) => {
  const plain = (text: string) => text.replace('|', '');
  expect(caretAfterShaping(plain(typed), typed.indexOf('|'), plain(shown), erasedAhead)).toBe(
    shown.indexOf('|'),
  );
});
