import { type AbstractFilterFormController, SelectionFormController } from '@/eav/forms';

type Field = AbstractFilterFormController | undefined;

/** The key of the first option that is chosen. */
export function getKeyFromField(field: Field): string | undefined {
  if (!(field instanceof SelectionFormController)) return undefined;
  const [chosen] = field.store.selectedItems;
  return chosen && field.store.getKey(chosen);
}

/** The keys of the options that the template gives the field, without those that a page adds. */
export function optionKeys(field: Field): string[] {
  if (!(field instanceof SelectionFormController)) return [];
  const { sections, getKey } = field.store;
  return sections.find(({ key }) => key === 'static_items')?.data.map((option) => getKey(option)) ?? [];
}
