/** What `import()` fails with when there is no connection, or a newer build has replaced the script. */
export class ScriptNotLoadedError extends Error {}
