export { useWindowSize } from './useWindowSize';
