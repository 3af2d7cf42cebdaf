import type { FitTextView } from './types';

/** A text on one line, its font shrinking to fit. */
export const FitText: FitTextView;
