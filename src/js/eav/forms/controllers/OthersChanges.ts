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
  /**
   * What this form has added or removed in a save. It may have been stored without an answer: that it came or went is
   * nobody else's doing, though it was changed back since.
   */
  private readonly sent = new Set<string>();

  /** All of it is stored: from now on others change it, too. */
  settle() {
    this.sent.clear();
  }

  /** Each value is known by what the platform knows it by; one that it does not know yet is "", and stays. */
  join<T>({ before, now, own }: Values<T>, identify: (value: T) => string): T[] {
    const [known, stored, kept] = [before, now, own].map((values) => new Set(values.map(identify)));
    for (const id of [...known!, ...kept!]) if (known!.has(id) !== kept!.has(id)) this.sent.add(id);
    const isOthers = (id: string) => id && known!.has(id) !== stored!.has(id) && !this.sent.has(id);
    return [
      ...own.filter((value) => !isOthers(identify(value))),
      ...now.filter((value) => isOthers(identify(value))),
    ];
  }
}
