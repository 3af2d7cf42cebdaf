import type { Dice } from './random';

/**
 * The timeline of one record, in days from today. Each requested moment lies after the previous one and before the end,
 * so a seed that asks for its dates in chronological order gets consistent ones.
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

  /** The next date, or none for what has not happened. */
  nextIf(happened: boolean) {
    return happened ? this.next() : undefined;
  }
}

/** A moment in the past, between these numbers of days ago. */
export const daysAgo = (dice: Dice, least: number, most: number) => -least - dice.next() * (most - least);
