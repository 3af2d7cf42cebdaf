/** The phone has the whole app in one bundle. */
export function setUpScripts() {}

/** That bundle is compiled when it is built. */
export async function cacheCompiledCode() {}

export const areScriptsAtHand = () => true;
