export { useErrorAnimation, useLocalFieldError } from '@/eav/cells';
export { DefaultFieldCell, DefaultFieldCellHintIcon } from './DefaultFieldCell';
export { FieldsList } from './FieldsList';
export {
  ELabelMode,
  FloatingLabelContainer,
  type LabelMode,
  labelMode,
  labelModeStyle,
} from './FloatingLabelContainer';
export { FloatingValueCell } from './FloatingValueCell';
export { KeyboardToolBar } from './KeyboardToolBar';
export { type FieldRowProps, getItemRadiusStyle, MultipleFieldWrapper } from './MultipleFieldWrapper';
export { SharedBox, useSharedBoxStyle } from './SharedBox';
export { StandardField, standardTitle } from './StandardField';
export { useFocusOfField, useIdleReport } from './useIdleReport';
export { useReport } from './useReport';
