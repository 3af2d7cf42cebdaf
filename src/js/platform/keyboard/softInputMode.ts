/** What the keyboard does to an Android window: it pans it, resizes it or leaves it alone. */
export type SoftInputMode = 'adjustPan' | 'adjustResize' | 'adjustNothing';

/**
 * Does nothing. The app's Android window reaches over the system's bars, and there its usual mode, "adjustResize", leaves
 * it alone like "adjustNothing", but also tells of the keyboard before Android 11.
 */
export function setSoftInputMode(_mode: SoftInputMode): void {}
