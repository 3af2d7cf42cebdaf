export { debounceHof } from './debounceHof';
export { FilterFieldCell, type FilterFieldCellProps, RequiredTitle } from './FilterFieldCell';
export { FormFieldHeader, type FormFieldHeaderProps } from './FormFieldHeader';
export { StandardErrorFieldWrapper, useLayoutReport } from './StandardErrorFieldWrapper';
export { useErrorAnimation, useLocalFieldError } from './useLocalFieldError';
