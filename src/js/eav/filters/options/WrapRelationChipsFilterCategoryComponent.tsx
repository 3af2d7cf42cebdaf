import { observer } from 'mobx-react-lite';
import type { ItemsSection } from '@/components/selection';
import type { ChoiceItem, FieldViewProps } from '@/eav/forms';
import { type AutocompleteHit, FilterRelationItemsNetworkService, type FoundSection } from '@/eav/relations';
import { AbstractItemsPickerModalizeModel, toBottomSheetItemsPickerModalize } from '@/eav/sheets';
import { choiceIcon, RelationChipsField } from '../frame';
import type { AbstractFilterFieldCategoryFormController } from './AbstractFilterFieldCategoryFormController';
import { renderModalizeItem, renderModalizeSelectedItems } from './optionCells';

/** Found options that the field does not offer by itself. */
const toOptions = (
  { store }: Pick<AbstractFilterFieldCategoryFormController, 'store'>,
  found: readonly FoundSection<AutocompleteHit>[],
): ItemsSection<ChoiceItem>[] => {
  const known = new Set(store.getSectionAsArray().map(store.getKey));
  return found.map(({ alias, title, data }) => ({
    key: alias,
    title,
    data: data.filter(({ id }) => !known.has(String(id))).map(({ id, title: text }) => ({ id, text })),
  }));
};

export const WrapRelationChipsFilterCategoryComponent = observer(
  function WrapRelationChipsFilterCategoryComponent(
    props: FieldViewProps<AbstractFilterFieldCategoryFormController>,
  ) {
    const { controller } = props;
    const { store, appearance, formOptions, fieldOptions } = controller;
    const openPicker = (onNewSelectedItems: (items: ChoiceItem[]) => void) =>
      toBottomSheetItemsPickerModalize({
        model: new AbstractItemsPickerModalizeModel<ChoiceItem, FoundSection<AutocompleteHit>[]>({
          storeProps: store.getClone(),
          appearance,
          formOptions,
          itemsHelper: new FilterRelationItemsNetworkService({ fieldOptions }),
          parseJSON: (found) => toOptions(controller, found),
          renderItem: renderModalizeItem,
          renderSelectedItem: renderModalizeSelectedItems,
        }),
        onNewSelectedItems,
      });
    return (
      <RelationChipsField<ChoiceItem>
        {...props}
        icon={formOptions.editable ? choiceIcon : undefined}
        openPicker={openPicker}
      />
    );
  },
);
