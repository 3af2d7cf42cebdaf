import { type AbstractFilterFormController, SelectionFormController } from '@/eav/forms';

/** Selects the first item of the field's first section, if both exist. */
export function selectFirstItem(field: AbstractFilterFormController | undefined) {
  if (!(field instanceof SelectionFormController)) return;
  const first = field.store.sections[0]?.data[0];
  if (first) field.store.setSelectedItems([first]);
}
