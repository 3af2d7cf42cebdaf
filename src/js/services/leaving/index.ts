export { leave, leaveApp } from './leave';
export { isWatched, type Unsaved, watchUnsaved } from './unsaved';
export { useUnsaved } from './useUnsaved';
