export { GRADIENT, ICON_COLOR } from './appearance';
