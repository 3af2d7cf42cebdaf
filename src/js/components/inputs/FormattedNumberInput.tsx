import { type Ref, useState } from 'react';
import type { TextInputProps } from 'react-native';
import type { TextInput } from '@/base/text';
import { withoutMark } from '@/utils/amount';
import { type NumberFormat, readNumber, shapeNumber, writeNumber } from './numberText';
import { ShapedTextInput } from './ShapedTextInput';

interface Props extends Omit<TextInputProps, 'value' | 'onChangeText'>, NumberFormat {
  ref?: Ref<TextInput>;
  /** The number that the input starts with. */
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
    <ShapedTextInput
      {...input}
      value={text}
      onChangeText={(typed) => {
        const shaped = shapeNumber(typed, format, text);
        setText(shaped);
        onChangeValue(readNumber(shaped, format));
      }}
      onBlur={(event) => {
        setText(withoutMark);
        input.onBlur?.(event);
      }}
    />
  );
}
