import { TextInput } from 'react-native';
import type { GrowingTextInput as Declared } from './GrowingTextInput';

export const GrowingTextInput: typeof Declared = ({ endsOnReturn, ...input }) => (
  <TextInput
    {...input}
    multiline
    scrollEnabled={false}
    submitBehavior={endsOnReturn ? 'blurAndSubmit' : 'newline'}
  />
);
