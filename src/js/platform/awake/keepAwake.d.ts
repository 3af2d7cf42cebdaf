/** Keeps the screen on, and with it the app at work, until the returned function is called. */
export function keepAwake(): () => void;
