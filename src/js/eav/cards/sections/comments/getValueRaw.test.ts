/** @jest-environment node */
import type { ChangedField } from './GroupActivity';
import { getValueRaw, splitTextByRegex } from './getValueRaw';

const settings = (settings: NonNullable<ChangedField['options']>['settings']) => ({ options: { settings } });
const yesNo = settings({
  options: [
    { id: 1, text: 'Есть' },
    { id: 0, text: '' },
  ],
});

test.each<{ type: string; value: unknown; text: string; field?: Partial<ChangedField>; mode?: 'revision' }>([
  { type: 'money', value: undefined, text: '' },
  { type: 'money', value: { value: null }, text: 'Нет значения' },
  { type: 'money', value: { value: '12.5', currency: { sign: '₽' } }, text: '12,5 ₽' },
  { type: 'money', value: { value: 1200 }, text: '1 200' },
  { type: 'boolean', value: { value: 1 }, text: 'Есть', field: yesNo },
  { type: 'boolean', value: { value: 0 }, text: 'Нет', field: yesNo },
  { type: 'boolean', value: { value: true }, text: 'Да' },
  { type: 'date', value: { value: { date: '2024-03-05 00:00:00' } }, text: '05.03.2024' },
  {
    type: 'date',
    value: { value: { date: '2024-03-05T12:30:00' } },
    text: '05.03.2024 12:30',
    field: settings({ cast: 'datetime' }),
  },
  { type: 'phone', value: { value: 9991234567, code: { id: '+7' } }, text: '+7 (999) 123-4567' },
  { type: 'phone', value: { value: '+49 30 1234567890' }, text: '49301234567890' },
  { type: 'phone', value: { value: '' }, text: '' },
  { type: 'category', value: { id: 1, text: 'Квартира' }, text: 'Квартира' },
  { type: 'relation', value: { value: { title: 'Заявка' } }, text: 'Заявка' },
  {
    type: 'entity',
    value: { model: { id: 5, title: 'Сделка' } },
    text: 'Сделка',
    field: { entity_type: 'reference' },
  },
  { type: 'entity', value: { model: { id: 5 }, application: { facade_alias: 'deal' } }, text: 'deal 5' },
  { type: 'text', value: { value: 'Длинный' }, text: 'Изменено' },
  { type: 'text', value: { value: 'Длинный' }, text: 'Длинный', mode: 'revision' },
  { type: 'integer', value: { value: 7 }, text: '7' },
])('a $type changed to $value reads "$text"', ({ type, value, text, field, mode }) => {
  const changed = { external_id: 'x', label: 'Поле', type, ...field } as ChangedField;
  expect(getValueRaw(changed, value, mode)).toBe(text);
});

test('a text is cut by a pattern, with nothing lost between', () => {
  expect(splitTextByRegex('Вот [Анна](users:7)!', /\[(.+?)\]\(users:(\d+)\)/g)).toEqual([
    { text: 'Вот ', isRegex: false },
    { text: 'Анна', isRegex: true, id: 7 },
    { text: '!', isRegex: false },
  ]);
});
