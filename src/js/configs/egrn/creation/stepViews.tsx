/*
 * Draws the two custom steps of the order: the search for an address and the number that results
 * from it. The address step passes typed text to the input model of its controller and lists what
 * the controller's store holds. Pressing a result only changes the selection in that store; the
 * creation store reacts to it and fills the address and number. The components are observers, so
 * they redraw when the observable state they read changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { SvgImageHint } from '@/base/illustrations';
import { BasicTextInput } from '@/base/inputs';
import { ScrollView } from '@/base/scrolling';
import type { AbstractFieldTextFormController, FieldViewProps } from '@/eav/forms';
import { OptionBox } from '@/eav/steps';
import { ColorTheme } from '@/theme';
import type { AbstractFieldCustomAddressFormController } from './AbstractFieldCustomAddressFormController';
import type { FoundAddress } from './requests';

type AddressProps = FieldViewProps<AbstractFieldCustomAddressFormController>;

const LINES = 6;

/**
 * The input has no visible label, so the title of the field is given to screen readers instead.
 */
const AddressInput = observer(function AddressInput({ controller: { inputModel, title } }: AddressProps) {
  return (
    <View style={styles.input}>
      <BasicTextInput
        TextInputProps={{ 'aria-label': title }}
        value={inputModel.value}
        placeholder={inputModel.placeholder}
        onChangeText={inputModel.onChangeText}
      />
    </View>
  );
});

const FoundCell = observer(function FoundCell({ controller, item }: AddressProps & { item: FoundAddress }) {
  const { store } = controller;
  // Read from the store on each render and not kept in the cell, so choosing another result also
  // removes the highlight here.
  const isChosen = store.isSelected(item);
  // Pressing a cell replaces the whole selection with this one item, so two addresses are not
  // chosen together. The delete icon is offered just for the chosen cell and takes it out again.
  return (
    <OptionBox
      testID="found_address"
      startsLeft
      title={item.address}
      lines={LINES}
      iconProps={{ name: 'Building', Stroke: ColorTheme.BLUE_600P }}
      state={isChosen ? 'focused' : undefined}
      couldDelete={isChosen}
      onPress={() => store.setSelectedItems([item])}
      onIconPress={() => store.deleteItem(item)}
    />
  );
});

/** Searches the register for a typed address, and offers what it finds. */
export const StepCustomAddressComponent = observer(function StepCustomAddressComponent({
  controller,
}: AddressProps) {
  // An empty list shows the hint. Otherwise the key of a cell joins address and number, because
  // one address can come with several numbers. Taps are marked as handled so that the first tap on
  // a result chooses it while the keyboard is open, instead of only closing the keyboard.
  const found = controller.store.getSectionAsArray();
  return (
    <>
      <AddressInput controller={controller} />
      {found.length === 0 ? (
        <SvgImageHint imageName="Search" text="Введите адрес объекта" />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
          {found.map((item) => (
            <FoundCell key={`${item.address} ${item.cadastralNumber}`} controller={controller} item={item} />
          ))}
        </ScrollView>
      )}
    </>
  );
});

/** The number for which the extract will be ordered. */
export const StepCustomCadastralComponent = observer(function StepCustomCadastralComponent({
  controller,
}: FieldViewProps<AbstractFieldTextFormController>) {
  // Until something is selected there is no number to order for, so the hint sends the user back
  // to choose an address that has one.
  if (!controller.selected)
    return <SvgImageHint imageName="Search" text="Выберите адрес с кадастровым номером" />;
  return (
    <View style={styles.list}>
      <OptionBox title={controller.text} lines={LINES} state="focused" />
    </View>
  );
});

const styles = StyleSheet.create({
  input: { paddingTop: 16, paddingHorizontal: 16 },
  list: { padding: 16, rowGap: 8 },
});
