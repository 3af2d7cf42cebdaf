import {
  convertFilterRelationSectionToFormSectionProps,
  RelationChips,
  renderRelationModalizeItem,
} from '@/eav/fields/relation';
import {
  type AutocompleteHit,
  FilterRelationItemsNetworkService,
  type FoundSection,
  type RelationItemModel,
} from '@/eav/relations';
import { AbstractItemsPickerModalizeModel, toBottomSheetItemsPickerModalize } from '@/eav/sheets';
import type { AbstractFilterFieldRelationFormController } from './AbstractFilterFieldRelationFormController';

const renderModalizeSelectedItems = (item: RelationItemModel) => (
  <RelationChips key={item.key} title={item.title} url={item.avatar} />
);

/** Lets the user pick records: found by typing, often used, or offered by the field itself. */
export function openRelationPicker(
  controller: AbstractFilterFieldRelationFormController,
  onNewSelectedItems: (items: RelationItemModel[]) => void,
) {
  const { appearance, formOptions, fieldOptions, store, popularRelationService } = controller;
  const model = new AbstractItemsPickerModalizeModel<RelationItemModel, FoundSection<AutocompleteHit>[]>({
    popularRelationFieldService: popularRelationService,
    appearance,
    formOptions,
    storeProps: store.getClone(),
    itemsHelper: new FilterRelationItemsNetworkService({ fieldOptions }),
    parseJSON: (found) =>
      found.map((section) => convertFilterRelationSectionToFormSectionProps(section, controller)),
    renderItem: renderRelationModalizeItem,
    renderSelectedItem: renderModalizeSelectedItems,
  });
  return toBottomSheetItemsPickerModalize({ model, onNewSelectedItems });
}
