/** @jest-environment node */
import { AbstractFilterFormController, BlockForFormsStore } from '@/eav/forms';
import { EavListSortModel } from './EavListSortModel';

const field = (key: string, type: 'date' | 'money' | 'relation', label: string) =>
  AbstractFilterFormController.getRandomFulledAbstractField({
    key,
    fieldOptions: { label },
    formOptions: { type },
  });

const filter = new BlockForFormsStore([
  field('created_at', 'date', 'Создана'),
  field('price', 'money', 'Цена'),
  field('agent', 'relation', 'Агент'),
]);

test('each field sorts both ways, in words for its type', () => {
  const { sortFields } = new EavListSortModel(filter);
  expect(sortFields.map(({ title, subTitle }) => `${title}: ${subTitle}`)).toEqual([
    'Создана: Сначала самые старые',
    'Создана: Сначала самые новые',
    'Цена: По возрастанию',
    'Цена: По убыванию',
    'Агент: А-Я',
    'Агент: Я-А',
  ]);
});

test.each([
  { saved: { active: 'price', direction: 'desc' as const }, label: 'Цена, По убыванию', first: 'price desc' },
  { saved: { active: 'gone', direction: 'desc' as const }, label: undefined, first: 'created_at asc' },
  { saved: undefined, label: undefined, first: 'created_at asc' },
])('saved as $saved it is "$label" and the screen begins with $first', ({ saved, label, first }) => {
  const model = new EavListSortModel(filter, { sort_value: saved });
  const shown = model.formattedDataForSortFilter.sortFields;
  expect(model.getCurrentSortValue()?.label).toBe(label);
  expect(model.getSortFilterOption()).toEqual(label && { sort_by: 'price', sort_direction: 'desc' });
  expect(`${shown[0]?.active} ${shown[0]?.direction}`).toBe(first);
  expect(shown).toHaveLength(6);
});
