export { DateInputModel } from './DateInputModel';
export { DefaultMaskTextInput } from './DefaultMaskTextInput';
export { TEXT_INPUT_MASKS } from './masks';
export { maskText, withHour, withZeros } from './maskText';
export { TimeInputModel } from './TimeInputModel';
