export { FadingView } from './FadingView';
export { fadeIn } from './fade';
export type { Following } from './following';
export { GestureRoot } from './GestureRoot';
export { type Keyframe, KeyframesView, type Movement, useReducedMotion } from './KeyframesView';
export { FollowingView, OffsetList, type ScrollOffset, useScrollOffset } from './scrolling';
export { type Transition, TransitionText, TransitionView } from './transitions';
