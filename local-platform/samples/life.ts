import type { Dice } from './random';

/**
 * What happens to one record, in days from today. Each moment that is asked for lies after the one before and before
 * the end, so a seed that names its dates in the order of the story cannot get them wrong.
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

  /** What has not happened has no date. */
  nextIf(happened: boolean) {
    return happened ? this.next() : undefined;
  }
}

/** A moment in the past, between so many days ago. */
export const daysAgo = (dice: Dice, least: number, most: number) => -least - dice.next() * (most - least);
