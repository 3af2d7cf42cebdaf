export { askBeforeUnload, leaveUnasked } from './unload';
