// A door of its own: the sign-in form moves too, and must not bring a list with it.
export type { Following } from './following';
export { FollowingView, OffsetList, type ScrollOffset, useScrollOffset } from './scrolling';
