import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';
import { TextInput } from '@/base/text';
import type { GrowingTextInput as Declared } from './GrowingTextInput';

const growsByItself = typeof CSS !== 'undefined' && CSS.supports('field-sizing', 'content');

export const GrowingTextInput: typeof Declared = ({
  ref,
  endsOnReturn,
  onSubmitEditing,
  scrollEnabled,
  style,
  ...input
}) => {
  const own = useRef<TextInput>(null);
  useImperativeHandle(ref, () => own.current as TextInput, []);

  useLayoutEffect(() => {
    const element = own.current as unknown as HTMLTextAreaElement;
    if (growsByItself) return;
    element.style.height = '0';
    element.style.height = `${element.scrollHeight}px`;
  });

  return (
    <TextInput
      {...input}
      ref={own}
      style={[styles.input, scrollEnabled && styles.scrolled, style]}
      multiline
      numberOfLines={1}
      blurOnSubmit={endsOnReturn}
      // Without a listener the browser would add a line before the input is blurred.
      onSubmitEditing={onSubmitEditing ?? (endsOnReturn ? () => {} : undefined)}
    />
  );
};

const styles = StyleSheet.create({
  input: { fieldSizing: 'content', resize: 'none', overflow: 'hidden' } as TextStyle,
  scrolled: { overflow: 'auto' } as unknown as TextStyle,
});
