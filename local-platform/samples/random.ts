/** A random generator with a seed, so that the samples are always the same. */
export class Dice {
  constructor(private seed: number) {}

  next() {
    this.seed = (this.seed + 0x6d2b79f5) | 0;
    let t = Math.imul(this.seed ^ (this.seed >>> 15), 1 | this.seed);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  }
  /** A whole number from `from` to `to`, both included. */
  number(from: number, to: number) {
    return from + Math.floor(this.next() * (to - from + 1));
  }
  pick<T>(list: readonly T[]): T {
    return list[Math.floor(this.next() * list.length)]!;
  }
  /** A random member of those that fit. */
  find<T>(list: readonly T[], fits: (one: T) => boolean): T {
    for (let tries = 0; tries < list.length * 50; tries++) {
      const one = this.pick(list);
      if (fits(one)) return one;
    }
    throw new Error('No sample fits');
  }
  /** True with this probability. */
  chance(share: number) {
    return this.next() < share;
  }
}
