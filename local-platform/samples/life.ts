import type { Dice } from './random';

/**
 * The times of events in the life of one record, in days from today. Each is later than the one before, and
 * earlier than the end, so samples that request them in chronological order are consistent.
 */
export class Life {
  constructor(
    private dice: Dice,
    private at: number,
    private end = 0,
  ) {}

  next() {
    this.at += (this.end - this.at) * (0.15 + 0.3 * this.dice.next());
    return this.at;
  }

  /** The next date, or undefined for an event that has not happened. */
  nextIf(happened: boolean) {
    return happened ? this.next() : undefined;
  }
}

/** A time in the past, between `least` and `most` days ago. */
export const daysAgo = (dice: Dice, least: number, most: number) => -least - dice.next() * (most - least);
