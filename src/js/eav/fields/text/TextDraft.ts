import { action, computed, makeObservable, observable } from 'mobx';
import type { TextValue } from '@/eav/forms';

/** The draft text of one row: kept by the input while it is typed, and written to the row on blur. */
export class TextDraft {
  private typed: string | undefined = undefined;

  constructor(
    readonly row: TextValue,
    private readonly isRequired: () => boolean = () => false,
    /** Writes to the row on every key, for a page whose button must be enabled by the first. */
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

  /** Starts a draft: outside writes to the row are hidden, and overwritten when it ends. */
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
