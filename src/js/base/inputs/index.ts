export { BasicTextInput, type BasicTextInputProps } from './BasicTextInput';
