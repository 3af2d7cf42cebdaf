import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { type BlurEvent, StyleSheet, type TextInputProps } from 'react-native';
import type { TextInput } from '@/base/text';
import { ColorTheme, GlobalStyles } from '@/theme';
import { withoutMark } from '@/utils/amount';
import { ShapedTextInput } from './ShapedTextInput';

/** Holds the text of an input, and formats what is typed. */
export interface TextInputModel {
  readonly value: string;
  readonly editable: boolean;
  readonly maxLength: number;
  /** Further settings of the text input. */
  readonly otherProps: TextInputProps;
  onChangeText(text: string): void;
}

export interface TextInputWithModelProps extends TextInputProps {
  ref?: Ref<TextInput>;
  model?: TextInputModel;
  otherProps?: TextInputProps;
}

export const DefaultTextInputWithModel = observer(function DefaultTextInputWithModel({
  model,
  style,
  otherProps,
  onBlur,
  ...settings
}: TextInputWithModelProps) {
  if (!model) return null;
  const { keyboardType } = { ...model.otherProps, ...settings, ...otherProps };
  return (
    <ShapedTextInput
      style={[styles.input, style]}
      placeholderTextColor={ColorTheme.DARK_GREY}
      // In a browser the keypad for "numeric" may lack a decimal mark.
      inputMode={keyboardType === 'numeric' ? 'decimal' : undefined}
      {...model.otherProps}
      editable={model.editable}
      maxLength={model.maxLength}
      value={model.value}
      onChangeText={model.onChangeText}
      {...settings}
      {...otherProps}
      onBlur={(event: BlurEvent) => {
        const left = withoutMark(model.value);
        if (left !== model.value) model.onChangeText(left);
        onBlur?.(event);
        otherProps?.onBlur?.(event);
      }}
    />
  );
});

const styles = StyleSheet.create({
  input: { ...GlobalStyles.default_padding_0, color: ColorTheme.BLACK },
});
