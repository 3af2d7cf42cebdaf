import { TextInput } from '@/base/text';
import type { GrowingTextInput as Declared } from './GrowingTextInput';

export const GrowingTextInput: typeof Declared = ({ endsOnReturn, scrollEnabled = false, ...input }) => (
  <TextInput
    {...input}
    multiline
    scrollEnabled={scrollEnabled}
    submitBehavior={endsOnReturn ? 'blurAndSubmit' : 'newline'}
  />
);
