/** @jest-environment node */
import { formatEavField } from './formatEavField';
import type { EavFieldType, FieldConfig } from './types';

const yesNo: FieldConfig = {
  settings: {
    options: [
      { id: 0, text: 'Нет' },
      { id: 1, text: 'Да' },
    ],
  },
};
const ruble = { iso_id: 'RUB', sign: '₽' };
const at = (date: string) => ({ value: { date, timezone: 'Etc/GMT-3', timezone_type: 3 } });
const address = (full_address_text: string) => ({ location: { full_address_text } });
const text = (type: EavFieldType, values: unknown[], rest: object = {}, config?: FieldConfig) =>
  formatEavField({ inputData: { field: { type, values, config } }, ...rest });

test.each<{ type: EavFieldType; values: unknown[]; shown: string; config?: FieldConfig }>([
  { type: 'text', values: [{ value: 'a' }, 'b'], shown: 'a, b' },
  { type: 'decimal', values: [{ value: 12.5 }], shown: '12.5' },
  { type: 'json', values: [{ value: { a: 1 } }], shown: '{"a":1}' },
  { type: 'money', values: [{ value: '2500000', currency: ruble }], shown: '2 500 000 ₽' },
  { type: 'money', values: [{ value: 99.5 }], shown: '99,500 Без валюты' },
  { type: 'money', values: [{ value: null, currency: ruble }], shown: 'Без цены' },
  { type: 'boolean', values: [{ value: true }], shown: 'Да', config: yesNo },
  { type: 'boolean', values: [{ value: 0 }], shown: 'Нет', config: yesNo },
  { type: 'boolean', values: [{ value: 5 }], shown: '', config: yesNo },
  { type: 'boolean', values: [{ value: 1 }], shown: '' },
  { type: 'category', values: [{ id: 1, text: 'Кирпич' }], shown: 'Кирпич' },
  { type: 'status', values: [{ id: 1, title: 'Новая' }], shown: 'Новая' },
  { type: 'status', values: [{ value: null }, { id: 1, title: 'Новая' }], shown: 'Новая' },
  { type: 'text', values: [{ value: null }, 'a', { value: '' }, 'b'], shown: 'a, b' },
  { type: 'relation', values: [{ value: { title: 'Анна' } }, { value: {} }], shown: 'Анна' },
  { type: 'phone', values: [{ code: { id: '+7' }, value: 9161234567 }], shown: '+7  9161234567' },
  { type: 'phone', values: [{ code: { id: '+7' } }, { code: { id: '+7' }, value: 1 }], shown: '+7  1' },
  { type: 'relation', values: [{ value: null }, { value: { title: 'Анна' } }], shown: 'Анна' },
  { type: 'email', values: [{ value: 'a@b.ru' }], shown: '' },
  { type: 'image', values: [{ id: 1 }], shown: '' },
  { type: 'address', values: [address('Москва'), address('Тверь')], shown: 'Москва, Тверь' },
  { type: 'date', values: [at('2024-03-05T10:00:00+03:00')], shown: '05.03.2024 10:00' },
])('$type $values is shown as "$shown"', ({ type, values, shown, config }) => {
  expect(text(type, values, {}, config)).toBe(shown);
});

test('what is not there gives the placeholder', () => {
  expect(formatEavField({ inputData: { field: undefined }, emptyPlaceholder: '-' })).toBe('-');
  expect(text('money', [], { emptyPlaceholder: '-' })).toBe('-');
  expect(text('text', [])).toBeUndefined();
});

test('the caller works on amounts one by one, on other texts as a whole', () => {
  const pipeValue = (shown: string) => `<${shown}>`;
  expect(
    text(
      'money',
      [
        { value: 1, currency: ruble },
        { value: 2, currency: ruble },
      ],
      { pipeValue },
    ),
  ).toBe('<1 ₽>, <2 ₽>');
  expect(text('address', [address('Москва'), address('Тверь')], { pipeValue })).toBe('<Москва, Тверь>');
  expect(text('category', [{ id: 1, text: 'Кирпич' }], { pipeValue })).toBe('Кирпич');
  expect(text('money', [{ value: 1 }], { pipeValue, pipeItem: () => 'own' })).toBe('own');
});

describe('dates', () => {
  beforeAll(() => jest.useFakeTimers({ now: new Date('2024-03-07T22:30:00Z') }));
  afterAll(() => jest.useRealTimers());

  test.each([
    { date: '2024-03-05T10:00:00+03:00', rest: { timezone: 'Etc/GMT' }, shown: '05.03.2024 07:00' },
    { date: '2024-03-05T10:00:00+03:00', rest: { format: 'DD.MM.YYYY' }, shown: '05.03.2024' },
    // In the zone it is Friday the 8th already.
    { date: '2024-03-07T21:30:00Z', rest: { beautiful_minimum_date: true }, shown: '00:30' },
    { date: '2024-03-07T20:30:00Z', rest: { beautiful_minimum_date: true }, shown: 'чт 23:30' },
    { date: '2024-03-04T00:10:00+03:00', rest: { beautiful_minimum_date: true }, shown: 'пн 00:10' },
    { date: '2024-03-03T23:10:00+03:00', rest: { beautiful_minimum_date: true }, shown: '3.03 23:10' },
  ])('$date with $rest is $shown', ({ date, rest, shown }) => {
    expect(text('date', [at(date)], rest)).toBe(shown);
  });
});
