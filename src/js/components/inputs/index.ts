export { CountryCodes } from './CountryCodes';
export { DefaultTextInputWithModel, type TextInputModel } from './DefaultTextInputWithModel';
export { FormattedNumberInput } from './FormattedNumberInput';
export { MeasurementTextInput } from './MeasurementTextInput';
export { PhoneInput } from './PhoneInput';
export { PhoneTextInput } from './PhoneTextInput';
export { ShapedTextInput } from './ShapedTextInput';
export { usePressingTextInputProps } from './usePressingTextInputProps';
