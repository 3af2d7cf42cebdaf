export { MySwitch } from './MySwitch';
