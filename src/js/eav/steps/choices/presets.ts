import { type AbstractFilterFormController, SelectionFormController } from '@/eav/forms';

/** Chooses the first item of the field's first section, where there is such a field with such an item. */
export function selectFirstItem(field: AbstractFilterFormController | undefined) {
  if (!(field instanceof SelectionFormController)) return;
  const first = field.store.sections[0]?.data[0];
  if (first) field.store.setSelectedItems([first]);
}
