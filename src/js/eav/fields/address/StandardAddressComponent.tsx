/*
 * Draws an address field as a pressable cell and, when the chosen address has metro, a block of
 * station rows attached below it. A press opens the address picker; the chosen address goes into
 * the controller first and then to the page through `onUpdate`. The metro block works on the
 * controller's `UndergroundsStore` and tells the page only that the field has changed. Both parts
 * are observers, so they redraw when the observable state they read changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Appearances } from '@/base/appearance';
import { Text } from '@/base/text';
import { toAddressPickModalize } from '@/eav/addresses';
import { FilterFieldCell, FormFieldHeader, StandardErrorFieldWrapper } from '@/eav/cells';
import type { AbstractFieldAddressFormController, FieldViewProps } from '@/eav/forms';
import { BorderRadius, ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { LayoutAnimationNext } from '@/utils/layoutAnimation';
import { standardTitle, useErrorAnimation, useLocalFieldError } from '../frame';
import { MetroButton } from './MetroButton';
import { MetroCell } from './MetroCell';

/** An address under its title, and below it the metro stations, if there are any in that place. */
export const StandardAddressComponent = observer(function StandardAddressComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldAddressFormController>) {
  const { store, appearance } = controller;
  const { external_id } = controller.fieldOptions;
  const { editable, required } = controller.formOptions;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);

  // Only the first selected item counts as the address. With an empty selection `address` is
  // undefined, which brings up the placeholder and leaves out the metro block.
  const [address] = store.selectedItems;
  const choose = () =>
    toAddressPickModalize({
      address,
      onApply: (chosen) => {
        // The order matters: the old error goes first, then the controller takes the address, and
        // the page hears of it last. A page that reads the controller inside `onUpdate` therefore
        // finds the new address there.
        clearLocalError();
        controller.setAddress(chosen);
        onUpdate?.({ external_id, values: [chosen] });
      },
    });
  // For a change of stations the page gets the field's id with empty `values`, unlike a new
  // address, which is passed along. The stations themselves have to be read from the controller.
  return (
    <StandardErrorFieldWrapper error={localError} onLayout={controller.onLayout}>
      <FilterFieldCell
        stateAppearances={Appearances.FormAsTextField}
        state={localError ? 'error' : undefined}
        header={{ title: { text: controller.title, style: standardTitle } }}
        showHeader
        required={required}
        editable={editable}
        onPress={choose}
      >
        <Text style={[styles.text, address ? GlobalStyles.FieldText : GlobalStyles.FieldNotSet]}>
          {address ? address.text : appearance.placeholder}
        </Text>
      </FilterFieldCell>
      {address?.has_metro ? (
        <Metro controller={controller} onUpdate={() => onUpdate?.({ external_id, values: [] })} />
      ) : null}
    </StandardErrorFieldWrapper>
  );
});

interface MetroProps {
  controller: AbstractFieldAddressFormController;
  onUpdate: () => void;
}

const Metro = observer(function Metro({ controller, onUpdate }: MetroProps) {
  const { UndergroundsStore, editable } = controller;
  const add = () => {
    // Must come before the row is added, because a layout animation in React Native is set up for
    // the next layout change.
    LayoutAnimationNext();
    controller.addNewMetro();
    onUpdate();
  };
  // The same `editable` flag goes to the station rows and, negated, to the button. With no rows
  // the "not filled" text stands in their place, and the button stays below it.
  return (
    <View style={styles.block}>
      <View style={GlobalStyles.FormBlockSeparator} />
      <View style={styles.metro}>
        <FormFieldHeader title={{ text: 'Метро', style: standardTitle }} />
        {UndergroundsStore.items.map((row) => (
          <MetroCell
            key={UndergroundsStore.getKey(row)}
            metro={row}
            store={UndergroundsStore}
            editable={editable}
            onUpdate={onUpdate}
          />
        ))}
        {UndergroundsStore.items.length === 0 && <Text style={GlobalStyles.FieldNotSet}>Не заполнено</Text>}
        <MetroButton title="Добавить метро" disabled={!editable} onPress={add} />
      </View>
    </View>
  );
});

/**
 * `block` has no top border and rounds only its bottom corners, so it reads as a continuation of
 * the cell above. `overflow: 'hidden'` clips its content to those corners.
 */
const styles = StyleSheet.create({
  text: { ...GlobalStyles.TextWrapper, minWidth: 0 },
  block: {
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: ColorTheme.BLACK_0_8,
    borderBottomLeftRadius: BorderRadius.Default,
    borderBottomRightRadius: BorderRadius.Default,
    overflow: 'hidden',
    backgroundColor: ColorTheme.WHITE,
  },
  metro: { rowGap: DEFAULT_SPACING * 2, padding: DEFAULT_SPACING * 2 },
});
