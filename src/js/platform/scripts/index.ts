export { ScriptNotLoadedError } from './ScriptNotLoadedError';
export { setUpScripts } from './scripts';
