import type { TextInputChangeEvent } from 'react-native';

/** The caret of the input that a change came from. */
export interface Caret {
  /** The caret's place in the text as it was typed. */
  at: number;
  /** The change took away what stood after the caret. */
  erasedAhead: boolean;
  moveTo(place: number): void;
}

export const caretOf: (change: TextInputChangeEvent) => Caret;
