export { ScriptNotLoadedError } from './ScriptNotLoadedError';
export { areScriptsAtHand, cacheCompiledCode, setUpScripts } from './scripts';
