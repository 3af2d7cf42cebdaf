import { TextInput } from 'react-native';

/** Whether an input has the focus: its text may not have reached any field yet. */
export const isTyping = () => Boolean(TextInput.State.currentlyFocusedField());
