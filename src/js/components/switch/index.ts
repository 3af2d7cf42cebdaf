export { MySwitch, type MySwitchProps } from './MySwitch';
export { circleWidth, width } from './MySwitch.styles';
export { SwitchCell, type SwitchCellProps } from './SwitchCell';
export { SwitchCellWithDescription, type SwitchCellWithDescriptionProps } from './SwitchCellWithDescription';
