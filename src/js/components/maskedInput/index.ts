export { DateInputModel } from './DateInputModel';
export { DefaultMaskTextInput } from './DefaultMaskTextInput';
export { TEXT_INPUT_MASKS } from './masks';
export { maskText } from './maskText';
export { TimeInputModel } from './TimeInputModel';
