export { SwitchCell, type SwitchCellProps } from './SwitchCell';
export { SwitchCellWithDescription, type SwitchCellWithDescriptionProps } from './SwitchCellWithDescription';
