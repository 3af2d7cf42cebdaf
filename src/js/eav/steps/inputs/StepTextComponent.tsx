import { observer } from 'mobx-react-lite';
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { TextInput } from '@/base/text';
import { useHeavyPagePlaceholder } from '@/components/heavyPage';
import { KeyboardToolBar, useReport } from '@/eav/fields/frame';
import type { AbstractFieldTextFormController, FieldViewProps } from '@/eav/forms';
import { ColorTheme, FontSizeStyles, FontStylesInter } from '@/theme';

/** A text that fills its step. Each key updates the field, so the first one enables the main button. */
export const StepTextComponent = observer(function StepTextComponent(
  props: FieldViewProps<AbstractFieldTextFormController>,
) {
  const { store, appearance, editable, fieldOptions, title } = props.controller;
  const { preparing } = useHeavyPagePlaceholder();
  const report = useReport(props, 'textInputEavUpdate');
  const [row] = store.selectedItems;
  const toolBarId = useId();
  if (preparing || !row) return null;
  return (
    <>
      <TextInput
        testID={fieldOptions.external_id}
        aria-label={title}
        multiline
        editable={editable}
        placeholder={appearance.placeholder}
        placeholderTextColor={ColorTheme.DARK_GREY}
        inputAccessoryViewID={toolBarId}
        returnKeyType="done"
        blurOnSubmit
        // Without a listener the browser would add a line before it blurs the input.
        onSubmitEditing={() => {}}
        style={[styles.input, appearance.containerStyle]}
        value={row.value}
        onChangeText={(text) => {
          row.setValue(text);
          report([]);
        }}
        {...appearance.textInputMaskProps}
      />
      <KeyboardToolBar nativeID={toolBarId} />
    </>
  );
});

const styles = StyleSheet.create({
  input: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['16_24'],
    flex: 1,
    padding: 16,
    textAlignVertical: 'top',
    color: ColorTheme.BLACK,
  },
});
