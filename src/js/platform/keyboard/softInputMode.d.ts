/** What the keyboard does to an Android window: it pans it, resizes it or leaves it alone. */
export type SoftInputMode = 'adjustPan' | 'adjustResize' | 'adjustNothing';

/** Holds until it is set again. Does nothing outside Android. */
export function setSoftInputMode(mode: SoftInputMode): void;
