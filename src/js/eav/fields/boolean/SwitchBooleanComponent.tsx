/*
 * Draws a boolean field as a titled switch inside the standard frame. The frame's press and the
 * switch both go through `change`, which clears the error, sets the value in the controller and
 * then tells the page.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { SwitchCell } from '@/components/switch';
import type { AbstractFieldBooleanFormController, FieldViewProps } from '@/eav/forms';
import { StandardField, useErrorAnimation, useLocalFieldError } from '../frame';

/** Yes or no, flipped by a press anywhere on the field. */
export const SwitchBooleanComponent = observer(function SwitchBooleanComponent({
  controller,
  onUpdate,
}: FieldViewProps<AbstractFieldBooleanFormController>) {
  const { selectedItemIsTrue, editable, appearance } = controller;
  const { external_id } = controller.fieldOptions;
  const { localError, clearLocalError } = useLocalFieldError(controller);
  useErrorAnimation(controller);

  // `values` is empty here, so the page learns which field changed but not its new value. That
  // value is already in the controller when `onUpdate` is called.
  const change = (isTrue: boolean) => {
    clearLocalError();
    controller.onChangeValue(isTrue);
    onUpdate?.({ external_id, values: [] });
  };
  // The frame's own header is off because `SwitchCell` shows the title and the hint. The frame
  // passes the opposite of the current value, while the switch passes the value it has changed to.
  return (
    // Screen readers use the switch, not the field.
    <StandardField
      controller={controller}
      localError={localError}
      showHeader={false}
      typed
      onPress={() => change(!selectedItemIsTrue)}
    >
      <SwitchCell
        title={controller.title ?? ''}
        textHint={appearance.hint}
        selected={selectedItemIsTrue}
        disabled={!editable}
        onSelectedChange={change}
        style={styles.cell}
      />
    </StandardField>
  );
});

const styles = StyleSheet.create({ cell: { flex: 1 } });
