/** A browser goes on without its screen. */
export const keepAwake = () => () => {};
