/** @jest-environment node */
import {
  numberToPrettyString,
  numberToPrettyStringFixed,
  SPECIAL_SYMBOLS,
  toShortNumericString,
} from './numbers';

test.each<[number | string | undefined, string]>([
  [1234567.891, '1 234 567,891'],
  [-1000, '-1 000'],
  [123, '123'],
  [0, '0'],
  [0.5, '0,5'],
  ['1234.50', '1 234,50'],
  ['1234,5', '12 345'],
  [undefined, ''],
])('grouped number: %s', (value, expected) => expect(numberToPrettyString(value)).toBe(expected));

test.each<[Parameters<typeof numberToPrettyStringFixed>, string | undefined]>([
  [[1234567.891, 2], '1 234 567,89'],
  [[1234567, 2], '1 234 567'],
  [[1234.5], '1 234,5000'],
  [[99.999, 2], '100'],
  [[2.5, 0], '3'],
  [[-2.5, 0], '-3'],
  [[-1500.25, 2], '-1 500,25'],
  [[-0.001, 2], '-0'],
  [['2500000', 3], '2 500 000'],
  [['1234,5', 3], '1 234'],
  [['', 2, 'Без цены', ',', ' ₽'], ' ₽'],
  [[1500.5, 2, 'Без цены', '.', ` ${SPECIAL_SYMBOLS.ruble}`], '1 500.50 ₽'],
])('number with fixed decimals: %j', (given, expected) => {
  expect(numberToPrettyStringFixed(...given)).toBe(expected);
});

test('an absent value has a text of its own, without the unit', () => {
  expect(numberToPrettyStringFixed(null, 3, 'Без цены', ',', ' ₽')).toBe('Без цены');
  expect(numberToPrettyStringFixed(undefined)).toBeUndefined();
});

test.each<[Parameters<typeof toShortNumericString>, unknown]>([
  [[950], '950'],
  [[12.5], '12.50'],
  [[1000], '1к'],
  [[1001], '1.00к'],
  [[999999], '1000.00к'],
  [[2_500_000], '2.50м'],
  [[3_000_000_000], '3млрд'],
  [[1_234_567, 1, 'middle'], '1.2млн'],
  [[-5000], '-5000'],
  [['много' as never], 'много'],
])('short number: %j', (given, expected) => expect(toShortNumericString(...given)).toBe(expected));
