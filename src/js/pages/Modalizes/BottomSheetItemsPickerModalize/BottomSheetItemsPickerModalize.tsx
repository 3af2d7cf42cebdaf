/*
 * Shows a searchable picker in a sheet and returns the selected items to its opener. The model
 * owns the data: its `itemsStore` holds the selection, it draws items and chips, and it handles
 * presses. `apply` is the way out with a result, reached from the footer or through the model
 * after a press on a row. It reports the selection and closes the sheet, whose `onClose` dismisses
 * the screen 100 ms later.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BottomSheetHandle, BottomSheetWrapper, SheetSectionList } from '@/components/modalize';
import type { ItemsPickerInputs } from '@/eav/sheets';
import { NavigationService, type ScreenProps } from '@/services/navigation';
import { PickerFooter } from '../picker/PickerFooter';
import { PickerInput } from '../picker/PickerInput';
import { PickerSections } from '../picker/PickerSections';

/** A picker with a search. Its model determines the items and their look. */
export default observer(function BottomSheetItemsPickerModalize<T>(
  props: ItemsPickerInputs<T> & ScreenProps,
) {
  const { model, onNewSelectedItems, componentId } = props;
  // The footer counts the choice as required when both flags of `formOptions` are set, not for
  // `required` alone.
  const { itemsStore, formOptions } = model;
  const sheet = useRef<BottomSheetHandle>(null);
  // Runs again if another model is passed. Whatever `init` returns becomes the effect's cleanup,
  // run on unmount or before the next model starts.
  useEffect(() => model.init(), [model]);

  const apply = () => {
    // A closing sheet can still be pressed, and a pressed record may be loaded long after that.
    if (!sheet.current || sheet.current.leaving) return;
    // The selection is read at this moment, not when the row was drawn, so it includes the press
    // that led here.
    onNewSelectedItems(itemsStore.selectedItems);
    sheet.current?.close();
  };
  return (
    <BottomSheetWrapper
      ref={sheet}
      snapPoints={['90%']}
      onClose={() => setTimeout(() => NavigationService.dismissModal(componentId), 100)}
      FooterComponent={
        <PickerFooter
          picker={model}
          required={formOptions.needToCheckBeforeEditRequiredBeforeUpdate && formOptions.required}
          onApply={apply}
          supportBottomSafeArea
          testID="bottom_sheet_items_picker"
        />
      }
    >
      {model.showSearchModule ? (
        <PickerInput
          picker={model}
          renderChip={model.renderSelectedItem}
          autoFocus={false}
          delayToFocus={500}
          containerStyle={styles.input}
          testID="bottom_sheet_items_picker_text_input"
        />
      ) : null}
      <PickerSections
        picker={model}
        loading={model.loading}
        List={SheetSectionList}
        renderRow={({ item, index }) => (
          <View testID={`bottom_sheet_section_item_${index}`} style={props.appearance?.wrapperStyle}>
            <Row model={model} item={item} index={index} apply={apply} />
          </View>
        )}
      />
    </BottomSheetWrapper>
  );
});

/**
 * The row gets `apply` as a function and leaves it to the model whether a press also finishes the
 * picking.
 */
interface RowProps<T> {
  model: ItemsPickerInputs<T>['model'];
  item: T;
  index: number;
  apply: () => void;
}

/** A separate observer, so that a choice redraws only the rows that have changed. */
const Row = observer(function Row<T>({ model, item, index, apply }: RowProps<T>) {
  // Read inside this observer, so that MobX ties the selection to the row. Reading it in the
  // list's `renderRow` would take that dependency away from here.
  const selected = model.itemsStore.isSelected(item);
  // Called as a plain function and not mounted as a component, so the observables it reads
  // directly are tracked by this row too.
  return model.renderItem({
    item,
    index,
    selected,
    // Passes on the state that was drawn, so the model knows whether the press selects or
    // deselects.
    onPress: () => model.onItemPress(item, apply, selected),
    // For an item other than the row's own. Its selection state isn't known here, so it is left
    // out.
    onPressWithNewItem: (other) => model.onItemPress(other, apply),
    choice: model.choice,
  });
});

const styles = StyleSheet.create({
  input: { marginHorizontal: 16, marginBottom: 8 },
});
