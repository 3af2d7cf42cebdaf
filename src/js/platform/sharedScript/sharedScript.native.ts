/** The phone has the whole app in one bundle. */
export async function loadSharedScript() {}
