import { type Ref, useLayoutEffect, useState } from 'react';
import type { TextInputChangeEvent, TextInputProps } from 'react-native';
import { TextInput } from '@/base/text';
import { type Caret, caretOf } from '@/platform/caret';
import { caretAfterShaping } from './caretAfterShaping';

/**
 * An input whose digits are grouped during typing. A plain input moves the caret to the end whenever its text
 * is replaced.
 */
export function ShapedTextInput(props: TextInputProps & { ref?: Ref<TextInput> }) {
  const [edit, setEdit] = useState<{ typed: string; caret: Caret }>();
  useLayoutEffect(() => {
    const shown = props.value ?? '';
    if (!edit || edit.typed === shown) return;
    const { typed, caret } = edit;
    caret.moveTo(caretAfterShaping(typed, caret.at, shown, caret.erasedAhead));
  }, [edit]);

  const noteCaret = (change: TextInputChangeEvent) => {
    const typed = change.nativeEvent.text;
    const caret = caretOf(change);
    if (caret.at < typed.length) setEdit({ typed, caret });
    props.onChange?.(change);
  };
  return <TextInput {...props} onChange={noteCaret} />;
}
