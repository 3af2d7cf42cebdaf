import type { AbstractFieldRelationFormController, FieldViewProps } from '@/eav/forms';
import type { RelationValue } from '@/eav/model';
import { type FoundSection, PopularRelationItemModel, type RelationItemModel } from '@/eav/relations';
import {
  AbstractItemsPickerModalizeModel,
  type ItemsPickerOptions,
  toBottomSheetItemsPickerModalize,
} from '@/eav/sheets';
import { renderModalizeSelectedItems, renderRelationModalizeItem } from './renderers';

type Props = FieldViewProps<AbstractFieldRelationFormController>;
type Options = ItemsPickerOptions<RelationItemModel, FoundSection<RelationValue>[]>;

/** Opens the picker of the field's records; `onChosen` runs before the field changes. */
export const relationPicker =
  (
    { controller, onUpdate }: Props,
    onChosen: () => void,
    itemsHelper = controller.networkProps?.itemsHelper,
  ) =>
  () => {
    const { store, appearance, formOptions, fieldOptions } = controller;
    const options: Options = {
      popularRelationFieldService: controller.popularRelationService,
      appearance,
      formOptions,
      renderItem: renderRelationModalizeItem,
      renderSelectedItem: renderModalizeSelectedItems,
      storeProps: store.getClone(),
      parseJSON: controller.parseJSON,
      itemsHelper,
    };
    return toBottomSheetItemsPickerModalize({
      model: new AbstractItemsPickerModalizeModel(options),
      onNewSelectedItems: (picked) => {
        const items = picked.map(wholeItem(controller));
        onChosen();
        store.setSelectedItems(items);
        onUpdate?.({ external_id: fieldOptions.external_id, values: items });
      },
    });
  };

/** A popular record is a mere summary; what was fetched when it was picked has its picture and what to do with it. */
const wholeItem = (controller: AbstractFieldRelationFormController) => (item: RelationItemModel) =>
  item instanceof PopularRelationItemModel && item.realData
    ? controller.formatInitialItemToModel(item.realData)
    : item;
