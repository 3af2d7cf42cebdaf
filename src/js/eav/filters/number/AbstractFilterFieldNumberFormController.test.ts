/** @jest-environment node */

import { AbstractFilterFormController, type FormOptions } from '@/eav/forms';
import type { NumberTextInputProps } from '@/services/sheets';
import { AbstractFilterFieldNumberFormController } from './AbstractFilterFieldNumberFormController';

const field = (
  formOptions: Partial<FormOptions>,
  from = '',
  to = '',
  numberTextInputProps?: NumberTextInputProps,
) =>
  new AbstractFilterFieldNumberFormController({
    ...AbstractFilterFormController.getRandomConstructorProps({
      key: 'price',
      formOptions,
      appearance: { numberTextInputProps },
    }),
    storeProps: { from, to },
  });
const range = (from: string, to: string) => field({ type: 'money', multiple: true }, from, to);

test.each([
  { from: '1 500 000', to: '', values: [{ from: 1500000 }], text: '1 500 000 - ...' },
  { from: '', to: '900', values: [{ to: 900 }], text: '... - 900' },
  { from: '5', to: '5', values: [{ from: 5, to: 5 }], text: '5 - 5' },
  { from: '10', to: '9,5', values: [{ from: 10, to: 9.5 }], text: '10 - 9,5', error: 'Должно быть меньше' },
  { from: 'около', to: '', values: null, text: undefined },
  { from: '-', to: '7', values: [{ to: 7 }], text: expect.any(String) },
])('a range from "$from" to "$to"', ({ from, to, values, text, error }) => {
  const typed = range('', '');
  typed.store.from.setValue(from);
  typed.store.to.setValue(to);
  expect([typed.getFilterValues(), typed.text, typed.error.value]).toEqual([values, text, error]);
  // The error disappears as soon as the range is right.
  typed.store.to.setValue('');
  expect(typed.hasError).toBe(false);
});

test('a year stays whole while it is typed, is saved and comes back', () => {
  const year = (from: string) => field({ type: 'integer', multiple: true }, from, '', { delimiter: '' });
  const typed = year('');
  typed.store.from.setValue('1988');
  for (const one of [typed, year('1988')]) {
    expect([one.store.from.value, one.text]).toEqual(['1988', '1988 - ...']);
  }
});

test('a mark behind a whole number takes the fraction', () => {
  const { from } = field({ type: 'integer', multiple: true }, '54').store;
  for (const key of ',7') from.setValue(from.value + key);
  expect(from.value).toBe('54,');
});

test('knows a change from digits that the input has regrouped, and takes it back', () => {
  const saved = range('1500000', '');
  expect([saved.store.from.value, saved.checkDidChange()]).toEqual(['1 500 000', false]);
  saved.store.to.setValue('2000000');
  expect(saved.checkDidChange()).toBe(true);
  const clone = saved.getClone();
  clone.clear();
  expect([clone.selected, saved.selected]).toEqual([false, true]);
  clone.toInitData();
  saved.toInitData();
  expect([clone.text, saved.text]).toEqual(['1 500 000 - 2 000 000', '1 500 000 - ...']);
});
