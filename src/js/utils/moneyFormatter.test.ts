/** @jest-environment node */
import { generateMoneyFormatter } from './moneyFormatter';

test.each([
  { amount: 5_000_000, sign: '₽', text: '5 000 000 ₽' },
  { amount: 1234.5, sign: '₽', text: '1 234.50 ₽' },
  { amount: -1500, sign: undefined, text: '-1 500' },
  { amount: 999.999, sign: '₽', text: '1 000 ₽' },
  { amount: '250000', sign: undefined, text: '250 000' },
  { amount: 'по запросу', sign: '₽', text: ' ₽' },
])('$amount with $sign is "$text"', ({ amount, sign, text }) => {
  expect(generateMoneyFormatter(sign)(amount)).toBe(text);
});
