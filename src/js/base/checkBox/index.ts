export { CheckBox, type CheckBoxProps } from './CheckBox';
export { CheckBoxCell, type CheckBoxCellProps } from './CheckBoxCell';
