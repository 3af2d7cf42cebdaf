export { askBeforeUnload } from './unload';
