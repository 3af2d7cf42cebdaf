/** @jest-environment node */
import { localNotifyService } from '@/services/toasts';
import { dayjs } from '@/utils/dates';
import { FormDateTimeRangeStore } from './DateTimeRangeStore';
import { MoneyValue } from './MoneyValue';
import { ObservableImage } from './ObservableImage';
import { PhoneValue } from './PhoneValue';
import { convertValueFromDateFieldToMoment } from './relativeDates';
import { TextFieldStore } from './TextFieldStore';

const russian = { id: '+7', country: { title: 'Россия' } };
const belarusian = { id: '+375', country: { title: 'Беларусь' } };

describe('a phone row', () => {
  const toast = jest.spyOn(localNotifyService, 'showToast').mockResolvedValue();

  test.each([
    ['typed', russian, '', '916', '(916'],
    ['pasted with its code', russian, '', '+7 916 123-45-67', '(916)-123-45-67'],
    ['pasted with 8', russian, '(9', '8 (916) 123 45 67', '(916)-123-45-67'],
    ['pasted in a writing of its own', russian, '', '(916) 123-45-67', '(916)-123-45-67'],
    ['pasted with another code', belarusian, '', '+375 29 123 45 67', '(291)-234-56-7'],
    ['8 is no code elsewhere', belarusian, '(291', '8 029 123 45 67', '(291'],
    ['pasted with an extension', russian, '', '8 (495) 123-45-67, доб. 12', '(495)-123-45-67'],
    ['pasted before another', russian, '(9', '+7 916 123 45 67, 123 45 67', '(916)-123-45-67'],
    ['pasted behind its 8', russian, '(8', '(88 916 123-45-67', '(916)-123-45-67'],
    ['pasted behind its 7', russian, '(7', '(7+7 916 123-45-67', '(916)-123-45-67'],
    ['pasted before one with a plus', russian, '', '8 (495) 123-45-67, +7 916 1', '(495)-123-45-67'],
    ['a short one with an extension', belarusian, '', '29 123-45-67 доб. 1', '(291)-234-56-7'],
    ['a letter among its digits', russian, '(916)-123-4', '(91ф6)-123-4', '(916)-123-4'],
    ['one digit more than whole', russian, '(800)-555-35-35', '(800)-555-35-357', '(800)-555-35-35'],
    ['one digit more in the middle', russian, '(812)-555-35-35', '(812)-5955-35-35', '(812)-555-35-35'],
    ['pasted over a whole one', russian, '(812)-555-35-35', '89161234567', '(916)-123-45-67'],
    ['typed with 8', russian, '(891)-612-34-56', '(891)-612-34-567', '(916)-123-45-67'],
    ['typed with 7', russian, '(791)-612-34-56', '(791)-612-34-567', '(916)-123-45-67'],
    ['typed with 8 elsewhere', belarusian, '(891)-612-34-56', '(891)-612-34-567', '(891)-612-34-56'],
    ['a landline typed with 8', russian, '(849)-512-34-56', '(849)-512-34-567', '(495)-123-45-67'],
    ['a landline typed with 7', russian, '(734)-312-34-56', '(734)-312-34-567', '(343)-123-45-67'],
    ['a service number typed with 8', russian, '(880)-055-53-53', '(880)-055-53-535', '(800)-555-35-35'],
    ['8 typed before a whole one', russian, '(495)-123-45-67', '8(495)-123-45-67', '(495)-123-45-67'],
    [
      'begun with 8, the last key in the middle',
      russian,
      '(849)-512-45-67',
      '(849)-5123-45-67',
      '(495)-123-45-67',
    ],
    ['a region whose code begins with 8', russian, '(843)-212-34-56', '(843)-2912-34-56', '(843)-212-34-56'],
    ['pasted with its code and a digit less', russian, '', '+7 916 123-45-6', '(916)-123-45-6'],
    ['the same behind its 8', russian, '(8', '(8+7 916 123-45-6', '(916)-123-45-6'],
    ['pasted over its own beginning', russian, '(881)-255-53-53', '88125553535', '(812)-555-35-35'],
    [
      'pasted after a whole one',
      russian,
      '(812)-555-35-35',
      '(812)-555-35-35+7 916 123-45-67',
      '(916)-123-45-67',
    ],
    ['a deleted bracket comes back', russian, '(916)-1', '(916-1', '(916)-1'],
  ])('%s', (_, code, before, typed, shown) => {
    const row = new PhoneValue({ value: before, code });
    row.onChangeText(typed);
    expect(row.value).toBe(shown);
  });

  test.each([
    [russian, '', '+49 151 23456789'],
    [russian, '', '+86 10 6552 9988'],
    [russian, '', '+45 32 12 34 56'],
    [russian, '', '8 916 123-45-678'],
    [russian, '(812)-555-35-35', '(812)-555-35-35+375 29 123-45-67'],
    [belarusian, '', '+375 29 123-45-67, +375 33 765-43-21'],
  ])(
    "too long a number, or another country's, does not change %j %j, and it is said",
    (code, before, typed) => {
      toast.mockClear();
      const row = new PhoneValue({ value: before, code });
      row.onChangeText(typed);
      expect(row.value).toBe(before);
      expect(toast.mock.lastCall?.[0].text).toMatch('Проверьте номер и код страны');
    },
  );

  test('a stored number loses its code; the type stays behind', () => {
    const row = new PhoneValue({ value: '+7 916 123 45 67', code: russian, type: 'work' });
    expect([row.value, row.selected]).toEqual(['(916)-123-45-67', true]);
    expect(row.entityToCreate).toEqual({ value: 9161234567, code_id: '+7', type_id: 'mobile' });
    const saved = row.filterViewState!;
    expect(saved).toEqual({ code: { ...russian, icon: 'Russia' }, value: 9161234567 });
    expect(PhoneValue.isSamePhoneValue(new PhoneValue(saved), row)).toBe(true);
  });

  test.each([
    ['1512345678901', belarusian],
    ['+49 151 23456789', russian],
  ])('the longer stored number %s is kept whole, and can be erased key by key', (value, code) => {
    const row = new PhoneValue({ value, code });
    expect(row.value).toBe(value);
    for (const _ of value) row.onChangeText(row.value.slice(0, -1));
    expect(row.value).toBe('');
  });

  test('a stored number of another country than its code says stays in sight', () => {
    expect(new PhoneValue({ value: '+49 151 23456789', code: russian }).isEmpty).toBe(false);
  });

  test('two empty rows are the same whatever their codes, two equal numbers are not', () => {
    const same = (value: string) =>
      PhoneValue.isSamePhoneValue(
        new PhoneValue({ value, code: russian }),
        new PhoneValue({ value, code: belarusian }),
      );
    expect([same(''), same('291')]).toEqual([true, false]);
  });
});

test.each([
  ['1000', { iso_id: 'RUB', sign: '₽' }, '1 000 ₽'],
  ['12,5', { iso_id: 'USD', sign: '$' }, '12,500 $'],
  ['', { iso_id: 'RUB', sign: '₽' }, ' ₽'],
  ['5', { iso_id: 'XXX' }, '5 Без валюты'],
  ['5', MoneyValue.getEmptyCurrency(), '5 '],
])('money "%s" prints as it is read', (value, currency, text) => {
  expect(MoneyValue.print(new MoneyValue({ value, currency }))).toBe(text);
});

test.each([
  ['21960000.00', '21 960 000'],
  ['1000.000', '1 000'],
  ['98.80', '98.80'],
  ['0.05', '0.05'],
])('the stored amount %s is shown as %s until somebody types', (value, shown) => {
  const money = new MoneyValue({ value });
  expect(money.value).toBe(shown);
  money.onChangeText('5.00');
  expect(money.value).toBe('5.00');
});

test.each([
  ['1500,', '1500'],
  ['250 000 руб.', '250000'],
  ['-12,5', '-12.5'],
  ['-', undefined],
])('the amount "%s" is sent as %s', (value, sent) => {
  const money = new MoneyValue({ value });
  expect(money.selected ? MoneyValue.formatString(money.value) : undefined).toBe(sent);
});

test('a text of spaces is text, but nothing to search for', () => {
  const store = new TextFieldStore({ value: '  ' });
  expect([store.selected, store.getFilterValues(), new TextFieldStore().text]).toEqual([
    true,
    [undefined],
    '-',
  ]);
});

describe('dates of a field', () => {
  beforeEach(() => void jest.useFakeTimers({ now: new Date('2024-03-31T20:30:00Z') }));
  afterEach(() => void jest.useRealTimers());

  test.each([
    ['2023-07-06T14:43:52+03:00', 'start', 'Etc/GMT-3', '2023-07-06T11:43:52.000Z'],
    ['-0dr', 'start', 'Etc/GMT-3', '2024-03-30T21:00:00.000Z'],
    ['-1dr', 'end', 'Etc/GMT-3', '2024-03-30T20:59:59.999Z'],
    ['+1wr', 'start', 'Etc/GMT-3', '2024-04-06T21:00:00.000Z'],
    ['-1mr', 'start', 'Etc/GMT-3', '2024-02-28T21:00:00.000Z'],
    // It is April there already.
    ['-0dr', 'start', 'Asia/Tokyo', '2024-03-31T15:00:00.000Z'],
    // The clocks went forward on this day.
    ['-0dr', 'end', 'Europe/Berlin', '2024-03-31T21:59:59.999Z'],
  ] as const)('%s (%s) in %s', (value, position, timezone, instant) => {
    expect(convertValueFromDateFieldToMoment({ value, position, timezone })?.toISOString()).toBe(instant);
  });

  test.each([
    [undefined, undefined, undefined, { from: null, to: null, timezone: 'Etc/GMT-3' }],
    [
      '2023-07-06T11:43:52Z',
      undefined,
      '06.07.2023 16:43  ',
      { from: '2023-07-06T16:43:52+05:00', to: null },
    ],
    [
      undefined,
      '2023-07-06T11:43:52Z',
      '...  -  06.07.2023 16:43',
      { from: null, to: '2023-07-06T16:43:52+05:00' },
    ],
  ])('a range from %s to %s', (start, end, text, filterValue) => {
    const timeRange = { start: start && dayjs(start), end: end && dayjs(end) } as object;
    const range = new FormDateTimeRangeStore({ timeRange, userTimeZone: 'Asia/Yekaterinburg' });
    expect(range.text).toBe(text);
    expect(range.getFilterValue()).toEqual({ timezone: 'GMT+0500', ...filterValue });
    expect(range.getClone().text).toBe(text);
  });
});

test('a stored picture gets a new address when it has changed', () => {
  const link = (date: string) =>
    ObservableImage.fromServerValue({ value: { id: 5, link: 'https://agency/5?', updated_at: { date } } })
      .link;
  expect(link('2024-03-05T09:00:00Z')).toBe('https://agency/5?timestamp=1709629200');
  expect(link('2024-03-05T09:00:01Z')).not.toBe(link('2024-03-05T09:00:00Z'));
});
