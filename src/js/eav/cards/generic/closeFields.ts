import type { CardDetailStore } from '@/eav/cards/source';
import { AbstractFieldRelationFormController } from '@/eav/forms';

/** Makes the fields of a card read-only. Calling a person and opening a record still work. */
export function closeFields({ mapFields }: Pick<CardDetailStore, 'mapFields'>) {
  for (const field of mapFields.values()) {
    field.setEditable(false);
    if (field instanceof AbstractFieldRelationFormController) field.disableNetworkProps();
  }
}
