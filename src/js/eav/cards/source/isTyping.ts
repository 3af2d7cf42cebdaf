import { TextInput } from 'react-native';

/** Whether an input has the focus: its text may not have reached any field yet. */
export function isTyping(): boolean {
  const { State } = TextInput;
  // A browser has only the deprecated method, which logs a warning on a phone.
  const input = State.currentlyFocusedInput ? State.currentlyFocusedInput() : State.currentlyFocusedField();
  return Boolean(input);
}
