import { observer } from 'mobx-react-lite';
import { useId } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { usePressingTextInputProps } from '@/components/inputs';
import type { AbstractFieldTextFormController, TextValue } from '@/eav/forms';
import { ColorTheme, DEFAULT_SPACING, FontSizeStyles, FontStylesInter } from '@/theme';
import {
  DefaultFieldCell,
  type FieldRowProps,
  FloatingLabelContainer,
  KeyboardToolBar,
  labelMode,
} from '../frame';
import { TextRowInput } from './TextRowInput';
import { useOffsetStyleByNativeEvent } from './useOffsetStyleByNativeEvent';
import { useTextDraft } from './useTextDraft';

/** One text of a field, under a floating label. */
export const FormTextItem = observer(function FormTextItem({
  model,
  item,
  index,
  ...props
}: FieldRowProps<AbstractFieldTextFormController, TextValue>) {
  const { appearance, editable } = model;
  const draft = useTextDraft(model, item);
  const { state, focus, textInputProps } = usePressingTextInputProps();
  const { offsetStyle, getBottomOffsetByNativeEventHeight } = useOffsetStyleByNativeEvent();
  const ownError = model.error.values?.[index];
  const toolBarId = useId();

  const commit = () => {
    model.clearError();
    textInputProps.onBlur();
    props.onUpdate();
    draft.commit();
  };
  return (
    <DefaultFieldCell
      testID={model.fieldOptions.external_id}
      model={model}
      customErrorMessage={ownError}
      isIgnoreError={props.isIgnoreError}
      typed
      onPress={focus}
    >
      <FloatingLabelContainer
        controller={model}
        label={model.title ?? ''}
        isRaised={!draft.isEmpty || state === 'focused'}
        mode={labelMode(model, Boolean(ownError))}
      >
        <TextRowInput
          draft={draft}
          aria-label={model.title}
          inputAccessoryViewID={toolBarId}
          returnKeyLabel="Отступ"
          selectionColor={ColorTheme.BLACK_0_32}
          editable={editable}
          style={[styles.input, !editable && styles.readOnly, offsetStyle]}
          // Only for Android: in a browser each listener forces a layout.
          onContentSizeChange={Platform.OS === 'android' ? getBottomOffsetByNativeEventHeight : undefined}
          {...(editable && textInputProps)}
          {...appearance.textInputProps}
          {...appearance.textInputMaskProps}
          onFocus={textInputProps.onFocus}
          onBlur={commit}
        />
      </FloatingLabelContainer>
      <KeyboardToolBar nativeID={toolBarId} />
    </DefaultFieldCell>
  );
});

const styles = StyleSheet.create({
  input: {
    ...FontStylesInter.Regular,
    ...FontSizeStyles['14_20'],
    color: ColorTheme.BLACK,
    textAlignVertical: 'top',
    padding: 0,
    paddingTop: Platform.select({ ios: -DEFAULT_SPACING * 10, default: 0 }),
  },
  readOnly: { color: ColorTheme.LIGHT_GREY },
});
