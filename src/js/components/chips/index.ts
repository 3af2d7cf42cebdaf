export { Chip } from './Chip';
export { ChipsTab } from './ChipsTab';
export { DefaultChips } from './DefaultChips';
