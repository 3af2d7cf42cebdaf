export { Chip } from './Chip';
export { DefaultChips } from './DefaultChips';
