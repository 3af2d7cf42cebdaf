export { askBeforeUnload, leaveUnasked, wouldOthersLose } from './unload';
