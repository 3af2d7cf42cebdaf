import { observer } from 'mobx-react-lite';
import type { StyleProp, TextInputProps, TextStyle } from 'react-native';
import { ShapedTextInput } from '@/components/inputs';
import type { PointInputModel } from './PointInputModel';

interface Props {
  model: PointInputModel;
  style?: StyleProp<TextStyle>;
  onSubmitEditing?: () => void;
  onCompleteText?: () => void;
  onBlur?: () => void;
  additionalTextInputProps?: TextInputProps;
}

/** A text input whose marks appear while the digits are typed. */
export const DefaultMaskTextInput = observer(function DefaultMaskTextInput({ model, ...props }: Props) {
  return (
    <ShapedTextInput
      ref={model.ref}
      {...props.additionalTextInputProps}
      {...model.additionalTextInputProps}
      style={props.style}
      value={model.value}
      onChangeText={(text) => {
        if (model.onChangeText(text)) props.onCompleteText?.();
      }}
      onFocus={model.onFocus}
      onBlur={() => {
        props.onBlur?.();
        model.onBlur();
      }}
      onSubmitEditing={props.onSubmitEditing}
    />
  );
});
