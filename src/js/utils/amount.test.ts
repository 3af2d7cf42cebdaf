/** @jest-environment node */
import {
  convertFloatToString,
  convertStringToFloat,
  formatIntegerValues,
  formatMoneyToString,
  keepAmountChars,
  plainAmount,
} from './amount';

test.each([
  ['', ''],
  ['абв', ''],
  ['12abc', '12'],
  ['1.5', '2'],
  ['2.5', '3'],
  ['-1.5', '-2'],
  ['1.49', '1'],
  ['1,5', '1'],
  ['-5', '-5'],
  ['1234567', '1 234 567'],
  ['12 345', '12 345'],
  ['9007199254740993', '9 007 199 254 740 993'],
])('whole number: "%s" shows "%s"', (typed, shown) => {
  expect(formatIntegerValues(typed)).toBe(shown);
});

test.each([
  ['', ''],
  ['1000000', '1 000 000'],
  ['1000000,999', '1 000 000.99'],
  ['5,', '5.'],
  [',5', ''],
  ['12.3,', '12.3'],
  ['1.234.5', '1.23'],
  ['1 0 0 0', '1 000'],
  ['007', '007'],
  ['-', '-'],
])('amount: "%s" shows "%s"', (typed, shown) => {
  expect(formatMoneyToString(typed)).toBe(shown);
});

test('letters never reach an amount, and its plain form is a number', () => {
  expect(keepAmountChars(' -12a5\u00a0000,5 ₽-')).toBe('-125000,5');
  expect(plainAmount('1 234,5')).toBe('1234.5');
});

test.each([
  ['1,234,567.89', '1 234 567.89'],
  ['1.234.567,89 ₽', '1 234 567.89'],
  ['12,345.6', '12 345.6'],
  ['1,234,567', '1 234 567'],
  ['1,234', '1.23'],
  ['1.234.5', '1.23'],
])('an amount pasted as "%s" shows "%s"', (pasted, shown) => {
  expect(formatMoneyToString(keepAmountChars(pasted))).toBe(shown);
});

test('texts become numbers and numbers texts', () => {
  expect(['12,5', '1 234', '1,2,3', '', 'абв'].map(convertStringToFloat)).toEqual([
    12.5,
    1234,
    1.2,
    Number.NaN,
    Number.NaN,
  ]);
  expect([convertFloatToString(12), convertFloatToString(12.5, 0), convertFloatToString(-0.5, 0)]).toEqual([
    '12,00',
    '13',
    '-1',
  ]);
});
