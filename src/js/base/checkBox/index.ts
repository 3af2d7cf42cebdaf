export { CheckBox } from './CheckBox';
export { CheckBoxCell } from './CheckBoxCell';
