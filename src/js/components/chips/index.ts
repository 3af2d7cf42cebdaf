export { Chip } from './Chip';
export { ChipsTab, type ChipsTabProps, type ChipTab } from './ChipsTab';
export { DefaultChips } from './DefaultChips';
