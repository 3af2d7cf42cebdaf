interface Values<T> {
  /** The values when the field was opened or last joined. */
  before: readonly T[];
  /** The present values on the platform. */
  now: readonly T[];
  /** The values in the form. */
  own: readonly T[];
}

/** Joins the changes that several users have made in one field. */
export class OthersChanges {
  /**
   * The values that this form has added or removed. An unanswered save may have stored that, so a change of
   * them on the platform does not count as another user's.
   */
  private readonly sent = new Set<string>();

  /** Called when a save was answered. Later changes of the same values come from other users. */
  settle() {
    this.sent.clear();
  }

  /** Applies other users' changes to the form's values. Values without an identity ("") are new, and stay. */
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
