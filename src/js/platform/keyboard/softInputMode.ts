/** What the keyboard does to an Android window: it pans it, resizes it or leaves it alone. */
export type SoftInputMode = 'adjustPan' | 'adjustResize' | 'adjustNothing';

/**
 * Does nothing. The app's window extends behind Android's system bars. There the usual mode, "adjustResize",
 * leaves the window as it is, like "adjustNothing", but also reports the keyboard before Android 11.
 */
export function setSoftInputMode(_mode: SoftInputMode): void {}
