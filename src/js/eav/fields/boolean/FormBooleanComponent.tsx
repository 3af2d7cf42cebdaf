/*
 * Draws a boolean field as a row with its title on the left and a switch on the right. Both a
 * press on the cell and the switch itself lead to `change`, which updates the controller and then
 * the page.
 */
import { observer } from 'mobx-react-lite';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { MySwitch } from '@/base/MySwitch';
import { Text } from '@/base/text';
import type { AbstractFieldBooleanFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import { DefaultFieldCell } from '../frame';

interface Props extends FieldViewProps<AbstractFieldBooleanFormController> {
  style?: StyleProp<ViewStyle>;
}

/** Yes or no among fields with floating labels. */
export const FormBooleanComponent = observer(function FormBooleanComponent({
  controller,
  onUpdate,
  style,
}: Props) {
  const { selectedItemIsTrue, editable, errorText, title } = controller;
  const { external_id } = controller.fieldOptions;
  // Clears the error before the value changes and calls `onUpdate` last, when the controller
  // already has the new value. The page also gets that value: turning the field on sends `values:
  // [true]`.
  const change = (isTrue: boolean) => {
    controller.clearError();
    controller.onChangeValue(isTrue);
    onUpdate?.({ external_id, values: [isTrue] });
  };
  // The cell knows only that it was pressed, so it passes the opposite of the current value: true
  // becomes `change(false)`. The switch reports the new value itself and must not be negated. In
  // the title's style list `wrong` comes after `readOnly`, so a field that has an error and can't
  // be edited is red, not grey.
  return (
    <DefaultFieldCell
      model={controller}
      style={style}
      contentContainerStyle={styles.row}
      typed
      onPress={() => change(!selectedItemIsTrue)}
      RightComponent={
        <MySwitch
          aria-label={title}
          selected={selectedItemIsTrue}
          disabled={!editable}
          onSelectedChange={change}
        />
      }
    >
      <Text style={[styles.title, !editable && styles.readOnly, Boolean(errorText) && styles.wrong]}>
        {title}
      </Text>
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({
  // As high as a field with a floating label, and centred in the cell's uneven padding.
  row: { minHeight: 32, marginBottom: DEFAULT_SPACING },
  title: { ...FontStylesInter.Regular, ...FontSizeStyles['14_20'], color: ColorTheme.BLACK },
  readOnly: { color: ColorTheme.GREY },
  wrong: { color: ColorTheme.Red_600P },
});
