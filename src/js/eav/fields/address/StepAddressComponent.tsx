/*
 * Shows the address as a single cell with a location icon, or a "not chosen" text while the
 * store's text is null or undefined. A press hands the controller to `chooseAddress`, which opens
 * the fitting picker and stores the result.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DefaultCellAppearances } from '@/base/appearance';
import { DefaultCell } from '@/base/cells';
import type { AbstractFieldAddressFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme } from '@/theme';
import { chooseAddress } from './chooseAddress';

const place = { Icon: { name: 'Location', props: { Stroke: ColorTheme.GREY } }, pressable: false } as const;

/** The address as a step of a creation: one line. The step checks it. */
export const StepAddressComponent = observer(function StepAddressComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldAddressFormController>) {
  const { external_id } = controller.fieldOptions;
  // `onUpdate` is wired to `onMapApply` only, so an address taken from the suggestion list changes
  // the controller without a call to `onUpdate` from here.
  return (
    <DefaultCell
      testID={external_id}
      stateAppearances={DefaultCellAppearances.cell}
      Left={place}
      Text={{ title: controller.store.text ?? 'Не выбрано', style: styles.text }}
      onPress={() => chooseAddress({ controller, onMapApply: () => onUpdate?.({ external_id, values: [] }) })}
    />
  );
});

const styles = StyleSheet.create({ text: { textAlign: 'left', color: ColorTheme.BLACK } });
