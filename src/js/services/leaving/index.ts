export { leave, leaveApp } from './leave';
export { type Unsaved, watchUnsaved } from './unsaved';
export { useUnsaved } from './useUnsaved';
