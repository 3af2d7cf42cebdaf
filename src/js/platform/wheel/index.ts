export { letWheelMoveStrips } from './wheel';
