/** @jest-environment node */
import { rowPrice, unitPriceFrom } from './prices';

test.each([
  { count: 3, minPrice: 4_500_000, text: 'от 4 500 000 ₽' },
  { count: 3, minPrice: 250.5, text: 'от 250,500 ₽' },
  { count: 3, minPrice: 0, text: '-' },
  { count: 0, minPrice: 4_500_000, text: '-' },
])('$count flats from $minPrice read $text', (row) => {
  expect(rowPrice(row)).toBe(row.text);
});

test('the price of a square metre is cut to whole rubles', () => {
  expect(unitPriceFrom(215_999.9)).toBe('от 215 999 ₽/м²');
});
