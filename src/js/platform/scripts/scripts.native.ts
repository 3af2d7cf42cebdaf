/** The phone has the whole app in one bundle. */
export function setUpScripts() {}
