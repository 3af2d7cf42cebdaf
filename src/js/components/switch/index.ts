export { SwitchCell } from './SwitchCell';
export { SwitchCellWithDescription } from './SwitchCellWithDescription';
