import type { ReactElement, Ref } from 'react';
import type { TextInputProps } from 'react-native';
import type { TextInput } from '@/base/text';

export interface GrowingTextInputProps extends Omit<TextInputProps, 'multiline' | 'submitBehavior'> {
  ref?: Ref<TextInput>;
  /** The return key blurs the input instead of adding a line. */
  endsOnReturn?: boolean;
}

/** A text input that grows with its text. With `scrollEnabled` it scrolls from its `maxHeight` on. */
export function GrowingTextInput(props: GrowingTextInputProps): ReactElement;
