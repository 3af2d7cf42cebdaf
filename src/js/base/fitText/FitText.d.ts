import type { FitTextView } from './fitting';

/** A text on one line, its font shrinking to fit. */
export const FitText: FitTextView;
