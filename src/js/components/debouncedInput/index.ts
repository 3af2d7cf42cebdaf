export { DebouncedInputModel, type DebouncedInputOptions } from './DebouncedInputModel';
export { useDebounceInput, useInput } from './useDebounceInput';
