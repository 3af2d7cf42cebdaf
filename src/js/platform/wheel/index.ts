export { letWheelMoveStrips, pagedByWheel } from './wheel';
