import type { ReactNode, Ref } from 'react';
import type * as Kit from 'react-native';

/** Keeps its size whatever the system's font setting, and is black where it has no style. */
export function Text(props: Kit.TextProps & { ref?: Ref<Kit.Text> }): ReactNode;
export type Text = Kit.Text;

/** Keeps the size of its text, too. */
export function TextInput(props: Kit.TextInputProps & { ref?: Ref<Kit.TextInput> }): ReactNode;
export type TextInput = Kit.TextInput;
