import { wholeItem } from '@/eav/fields/relation';
import type { AbstractFieldRelationFormController } from '@/eav/forms';
import { EavModel, type EavRecord } from '@/eav/model';
import type { RelationItemModel } from '@/eav/relations';
import { isClearingItem } from '@/eav/sheets';

/** Adds records to the field of a step without the picker. */
export function relationChooser(controller: AbstractFieldRelationFormController) {
  const { store } = controller;

  const add = (item: RelationItemModel) => {
    if (isClearingItem(item)) controller.clear();
    else if (controller.formOptions.multiple) store.pushItem(item);
    else store.setSelectedItems([item]);
  };
  return {
    add,

    /** Chooses a record. A popular one is loaded first. */
    async choose(item: RelationItemModel) {
      if (item.hasErrorToLoadData) return;
      await controller.chooseLoaded(item.prePressAction(), (loaded) => add(wholeItem(controller)(loaded)));
    },

    /** If the record comes late, the user may already have chosen another one. */
    addCreated({ model, isLate }: { model: EavRecord; isLate: boolean }) {
      if (!isLate) add(controller.formatInitialItemToModel(new EavModel(model).getValueToCreation()));
    },
  };
}
