/**
 * Nothing is held in a browser, so the release does nothing.
 */
export const holdSplash = () => () => {};
