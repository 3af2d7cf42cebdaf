export { useNearEnd } from './useNearEnd';
export { useScrollComponentWithOffsetDetect } from './useScrollComponentWithOffsetDetect';
