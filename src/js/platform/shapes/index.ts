export { Path, Svg } from './shapes';
