export { FadingView } from './FadingView';
export { fadeIn } from './fade';
export { GestureRoot } from './GestureRoot';
export { type Keyframe, KeyframesView, type Movement, useReducedMotion } from './KeyframesView';
export { type Transition, TransitionText, TransitionView } from './transitions';
