export { useScrollComponentWithOffsetDetect } from './useScrollComponentWithOffsetDetect';
