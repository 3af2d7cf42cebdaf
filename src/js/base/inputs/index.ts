export { BasicTextInput, type BasicTextInputHandle, type BasicTextInputProps } from './BasicTextInput';
export { BasicTextInputColors, basicTextInputStyles } from './BasicTextInput.styles';
