export { type Keyframe, KeyframesView, type Movement, useReducedMotion } from './KeyframesView';
