export { DebouncedInputModel } from './DebouncedInputModel';
export { useDebounceInput } from './useDebounceInput';
