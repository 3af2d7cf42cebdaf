import { observer } from 'mobx-react-lite';
import type { AbstractFieldJsonFormController, FieldViewProps, JsonItem } from '@/eav/forms';
import { type NewItemsProps, toSuggestionPickerModalize } from '@/eav/sheets';
import { FieldValueText, largeChevronSign } from '../choice/cellParts';
import { StandardField, useErrorAnimation, useLocalFieldError } from '../frame';
import { renderJsonModalizeItem, renderJsonModalizeSelectedItem } from './renderers';

type Loader = NewItemsProps<JsonItem, object> | undefined;

/** A value that only the field's configuration can interpret. The user picks it from suggestions. */
export const StandardJsonComponent = observer(function StandardJsonComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldJsonFormController>) {
  const { store, appearance, formOptions, fieldOptions, originalConfig } = controller;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);

  const choose = () => {
    const loader = controller.newItemsProps as Loader;
    return toSuggestionPickerModalize({
      storeProps: store.getClone(),
      renderItem: renderJsonModalizeItem,
      renderSelectedItem: renderJsonModalizeSelectedItem,
      appearance,
      // A required field can be emptied here, too. The form reports that before it saves.
      formOptions: { ...formOptions, needToCheckBeforeEditRequiredBeforeUpdate: false },
      newItemsProps: loader && {
        ...loader,
        fetchProps: { ...loader.fetchProps, urlPostfix: originalConfig?.data_source_url },
      },
      onNewSelectedItems: (items) => {
        clearLocalError();
        store.setSelectedItems(items);
        onUpdate?.({ external_id: fieldOptions.external_id, values: items });
      },
    });
  };
  return (
    <StandardField
      controller={controller}
      localError={localError}
      defaultRightProps={largeChevronSign}
      onPress={choose}
    >
      <FieldValueText
        text={store.selectedItems[0]?.title}
        placeholder={appearance.placeholder}
        numberOfLines={3}
      />
    </StandardField>
  );
});
