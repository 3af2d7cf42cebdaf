import type { ReactNode, Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { TextInput } from '@/base/text';
import { GlobalStyles } from '@/theme';
import { DefaultTextInputWithModel, type TextInputModel } from './DefaultTextInputWithModel';

export interface PhoneInputProps {
  ref?: Ref<TextInput>;
  model: TextInputModel;
  LeftComponent?: ReactNode;
  editable?: boolean;
  /** Gets the text instead of the model. */
  onChangeValue?: (text: string) => void;
  textInputProps?: TextInputProps & { ref?: Ref<TextInput> };
  containerStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
}

/** An input for a phone number, with optional content before it. */
export function PhoneInput({
  model,
  LeftComponent,
  editable = true,
  onChangeValue,
  ...props
}: PhoneInputProps) {
  return (
    <View style={[styles.row, props.containerStyle]}>
      {LeftComponent}
      <DefaultTextInputWithModel
        ref={props.ref}
        model={model}
        style={[GlobalStyles.TextWrapper, GlobalStyles.FieldText, styles.input, props.textInputStyle]}
        editable={editable}
        onChangeText={onChangeValue ?? model.onChangeText}
        {...props.textInputProps}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  input: { minWidth: 0 },
});
