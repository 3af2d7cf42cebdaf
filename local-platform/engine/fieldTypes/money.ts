/*
 * Keeps an amount as decimal text beside its currency code, and turns it into a number only to
 * filter and sort. Neither of these looks at the currency, so 100 USD and 100 RUB rank equally.
 */
import { type FieldType, record, Wrong } from './fieldType';
import { inRange } from './plain';

export const CURRENCIES = [
  { iso_id: 'RUB', sign: '₽', title: 'Рубль' },
  { iso_id: 'USD', sign: '$', title: 'Доллар США' },
  { iso_id: 'EUR', sign: '€', title: 'Евро' },
];

interface Money {
  /** A decimal text, so that amounts are never rounded. */
  value: string;
  currency: string;
}

export const money: FieldType<Money> = {
  keep(sent) {
    const { value: amount, currency_id } = record(sent);
    // A sent text stays as written, so "1.50" keeps its zero. A number large enough to be printed
    // with an exponent, such as 1e21, fails the pattern below.
    const value = typeof amount === 'number' ? String(amount) : amount;
    if (typeof value !== 'string' || !/^-?\d+(\.\d+)?$/.test(value)) throw new Wrong('Неверная сумма.');
    if (!CURRENCIES.some(({ iso_id }) => iso_id === currency_id)) throw new Wrong('Неизвестная валюта.');
    return { value, currency: String(currency_id) };
  },
  sample: (plain) => ({ value: String(plain), currency: 'RUB' }),
  show: ({ value, currency }) => ({ value, currency: CURRENCIES.find(({ iso_id }) => iso_id === currency) }),
  meets: ({ value }, wanted) => inRange(Number(value), wanted),
  order: ({ value }) => Number(value),
  text: ({ value }) => value,
};
