export { MySwitch, type MySwitchProps } from './MySwitch';
export { circleWidth, width } from './MySwitch.styles';
