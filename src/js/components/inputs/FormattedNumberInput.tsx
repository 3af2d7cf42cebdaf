import { type Ref, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { type NumberFormat, readNumber, shapeNumber, writeNumber } from './numberText';

interface Props extends Omit<TextInputProps, 'value' | 'onChangeText'>, NumberFormat {
  ref?: Ref<TextInput>;
  /** What it starts with. */
  initialValue: number | null;
  onChangeValue: (value: number | null) => void;
}

/** A text input that holds a number, or none. */
export function FormattedNumberInput({
  initialValue,
  onChangeValue,
  delimiter,
  separator,
  precision,
  ...input
}: Props) {
  const format = { delimiter, separator, precision };
  const [text, setText] = useState(() => writeNumber(initialValue, format));
  return (
    <TextInput
      {...input}
      value={text}
      onChangeText={(typed) => {
        const shaped = shapeNumber(typed, format);
        setText(shaped);
        onChangeValue(readNumber(shaped, format));
      }}
    />
  );
}
