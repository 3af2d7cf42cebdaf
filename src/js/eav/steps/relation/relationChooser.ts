import { wholeItem } from '@/eav/fields/relation';
import type { AbstractFieldRelationFormController } from '@/eav/forms';
import { EavModel, type EavRecord } from '@/eav/model';
import type { RelationItemModel } from '@/eav/relations';
import { isClearingItem } from '@/eav/sheets';

/** The ways in which a step adds a record to its field, other than by the picker. */
export function relationChooser(controller: AbstractFieldRelationFormController) {
  const { store } = controller;
  let lastPressed: RelationItemModel | undefined;

  const add = (item: RelationItemModel) => {
    if (isClearingItem(item)) controller.clear();
    else if (controller.formOptions.multiple) store.pushItem(item);
    else store.setSelectedItems([item]);
  };
  return {
    add,

    /** A popular record loads first; of several that load for a single value, the one pressed last counts. */
    async choose(item: RelationItemModel) {
      if (item.hasErrorToLoadData) return;
      lastPressed = item;
      const loaded = await item.prePressAction();
      if (loaded && (controller.formOptions.multiple || item === lastPressed))
        add(wholeItem(controller)(loaded));
    },

    addCreated({ model }: { model: EavRecord }) {
      add(controller.formatInitialItemToModel(new EavModel(model).getValueToCreation()));
    },
  };
}
