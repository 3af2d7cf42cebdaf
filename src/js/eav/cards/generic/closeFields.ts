import type { CardDetailStore } from '@/eav/cards/source';
import { AbstractFieldRelationFormController } from '@/eav/forms';

/** For a card that saves nothing: its fields open for no change. Calling a person and opening a record stay. */
export function closeFields({ mapFields }: Pick<CardDetailStore, 'mapFields'>) {
  for (const field of mapFields.values()) {
    field.setEditable(false);
    if (field instanceof AbstractFieldRelationFormController) field.disableNetworkProps();
  }
}
