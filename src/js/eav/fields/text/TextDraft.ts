import { action, computed, makeObservable, observable } from 'mobx';
import type { TextValue } from '@/eav/forms';

/** The text of one row while it is typed: it belongs to the input, and reaches the row when that is left. */
export class TextDraft {
  private typed: string | undefined = undefined;

  constructor(
    readonly row: TextValue,
    private readonly isRequired: () => boolean = () => false,
    /** Hands the row every key, for a page whose button must wake with the first. */
    private readonly isLive = false,
  ) {
    makeObservable<this, 'typed'>(this, {
      typed: observable,
      isEmpty: computed,
      begin: action.bound,
      change: action.bound,
      commit: action.bound,
    });
  }

  get text(): string {
    return this.typed ?? this.row.value;
  }

  get isEmpty(): boolean {
    return this.text === '';
  }

  /** From here on, what others write into the row is not seen, and gives way in the end. */
  begin() {
    this.typed = this.row.value;
  }

  change(text: string) {
    this.typed = text;
    // A button that waits for the field to be filled must not wait for the input to be left as well.
    const isAwaited = this.isRequired() && this.row.selected === this.isEmpty;
    if (this.isLive || isAwaited) this.row.setValue(text);
  }

  commit() {
    this.row.setValue(this.text);
    this.typed = undefined;
  }
}
