/** Lets `import()` load the scripts that the build has cut the app into. It comes before the first one. */
export function setUpScripts(): void;
