export { GrowingTextInput, type GrowingTextInputProps } from './GrowingTextInput';
