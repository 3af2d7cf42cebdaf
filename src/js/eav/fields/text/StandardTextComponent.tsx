import { observer } from 'mobx-react-lite';
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { usePressingTextInputProps } from '@/components/inputs';
import type { AbstractFieldTextFormController, FieldViewProps, TextValue } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING, GlobalStyles } from '@/theme';
import { KeyboardToolBar, StandardField, useErrorAnimation, useLocalFieldError, useReport } from '../frame';
import { TextRowInput } from './TextRowInput';
import { useTextDraft } from './useTextDraft';

/** A text under its title. Of a field with several texts it edits the first. */
export const StandardTextComponent = observer(function StandardTextComponent(
  props: FieldViewProps<AbstractFieldTextFormController>,
) {
  const { controller } = props;
  const { appearance, editable } = controller;
  const row = controller.store.selectedItems[0] as TextValue;
  const draft = useTextDraft(controller, row);
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const { localError, clearLocalError } = useLocalFieldError(controller);
  const report = useReport(props, 'textInputEavUpdate');
  useErrorAnimation(controller);
  const toolBarId = useId();

  const commit = () => {
    clearLocalError();
    if (editable) textInputProps.onBlur();
    report([row]);
    draft.commit();
  };
  return (
    <StandardField controller={controller} localError={localError} state={state} typed onPress={focus}>
      <TextRowInput
        draft={draft}
        aria-label={controller.title}
        endsOnReturn
        inputAccessoryViewID={toolBarId}
        placeholder={appearance.placeholder}
        placeholderTextColor={ColorTheme.DARK_GREY}
        editable={editable}
        style={[GlobalStyles.FieldText, GlobalStyles.TextWrapper, styles.input]}
        {...(editable && textInputProps)}
        {...appearance.textInputMaskProps}
        onBlur={commit}
      />
      <KeyboardToolBar nativeID={toolBarId} />
    </StandardField>
  );
});

const styles = StyleSheet.create({ input: { padding: 0, marginRight: DEFAULT_SPACING } });
