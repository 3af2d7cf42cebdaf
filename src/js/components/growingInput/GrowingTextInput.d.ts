import type { ReactElement, Ref } from 'react';
import type { TextInputProps } from 'react-native';
import type { TextInput } from '@/base/text';

export interface GrowingTextInputProps extends Omit<TextInputProps, 'multiline' | 'submitBehavior'> {
  ref?: Ref<TextInput>;
  /** The return key leaves the input instead of starting a new line. */
  endsOnReturn?: boolean;
}

/** A text input as high as its text. With `scrollEnabled` its `maxHeight` ends that, and the text scrolls. */
export function GrowingTextInput(props: GrowingTextInputProps): ReactElement;
