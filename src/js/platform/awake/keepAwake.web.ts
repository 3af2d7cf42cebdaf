/** Does nothing: a browser goes on working when the screen is off. */
export const keepAwake = () => () => {};
