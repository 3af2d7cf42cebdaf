import { wholeItem } from '@/eav/fields/relation';
import type { AbstractFieldRelationFormController } from '@/eav/forms';
import { EavModel, type EavRecord } from '@/eav/model';
import type { RelationItemModel } from '@/eav/relations';
import { isClearingItem } from '@/eav/sheets';

/** The ways in which a step adds a record to its field, other than by the picker. */
export function relationChooser(controller: AbstractFieldRelationFormController) {
  const { store } = controller;

  const add = (item: RelationItemModel) => {
    if (isClearingItem(item)) controller.clear();
    else if (controller.formOptions.multiple) store.pushItem(item);
    else store.setSelectedItems([item]);
  };
  return {
    add,

    /** Chooses a record. One that is offered from habit is loaded first. */
    async choose(item: RelationItemModel) {
      if (item.hasErrorToLoadData) return;
      await controller.chooseLoaded(item.prePressAction(), (loaded) => add(wholeItem(controller)(loaded)));
    },

    /** By the time at which a late one comes, another may have been chosen. */
    addCreated({ model, isLate }: { model: EavRecord; isLate: boolean }) {
      if (!isLate) add(controller.formatInitialItemToModel(new EavModel(model).getValueToCreation()));
    },
  };
}
