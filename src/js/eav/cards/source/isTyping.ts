import { TextInput } from 'react-native';

/** Whether an input has the focus: its text may not have reached any field yet. */
export function isTyping(): boolean {
  const { State } = TextInput;
  // A browser knows only the older name, of which a phone warns.
  const input = State.currentlyFocusedInput ? State.currentlyFocusedInput() : State.currentlyFocusedField();
  return Boolean(input);
}
