import type { ReactNode, Ref } from 'react';
import type * as Kit from 'react-native';

/** A text that ignores the system's font size, and is black by default. */
export function Text(props: Kit.TextProps & { ref?: Ref<Kit.Text> }): ReactNode;
export type Text = Kit.Text;

/** An input whose text ignores the system's font size, too. */
export function TextInput(props: Kit.TextInputProps & { ref?: Ref<Kit.TextInput> }): ReactNode;
export type TextInput = Kit.TextInput;
