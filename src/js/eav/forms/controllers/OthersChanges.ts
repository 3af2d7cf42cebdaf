interface Values<T> {
  /** When the field was opened, or last joined. */
  before: readonly T[];
  /** On the platform. */
  now: readonly T[];
  /** In the form. */
  own: readonly T[];
}

/** Joins what several people have changed in the values of one field. */
export class OthersChanges {
  /** An earlier save may have stored these without an answer: nobody else has added them, though they were changed since. */
  private readonly sent = new Set<string>();

  /** Each value is known by what the platform knows it by; one that it does not know yet is "", and stays. */
  join<T>({ before, now, own }: Values<T>, identify: (value: T) => string): T[] {
    const [known, stored] = [before, now].map((values) => new Set(values.map(identify)));
    const isRemoved = (id: string) => id && known!.has(id) && !stored!.has(id);
    for (const value of own) this.sent.add(identify(value));
    const isAdded = (id: string) => id && !known!.has(id) && !this.sent.has(id);
    return [
      ...own.filter((value) => !isRemoved(identify(value))),
      ...now.filter((value) => isAdded(identify(value))),
    ];
  }
}
