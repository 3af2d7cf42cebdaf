// A separate entry point: the sign-in form uses motion too, and must not load a list with it.
export type { Following } from './following';
export { FollowingView, OffsetList, type ScrollOffset, useScrollOffset } from './scrolling';
