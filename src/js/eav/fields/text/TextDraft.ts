import { action, computed, makeObservable, observable } from 'mobx';
import type { TextValue } from '@/eav/forms';

/** The draft text of one row: kept by the input while it is typed, and written to the row on blur. */
export class TextDraft {
  private typed: string | undefined = undefined;

  constructor(
    readonly row: TextValue,
    private readonly isRequired: () => boolean = () => false,
    /** Updates the row with every key, for a page whose save button must be enabled by the first one. */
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

  /** Starts a draft. Changes of the row from outside are not shown, and are overwritten at its end. */
  begin() {
    this.typed = this.row.value;
  }

  change(text: string) {
    this.typed = text;
    // The page's button may wait for this required field: it must not also wait until the input is left.
    const isAwaited = this.isRequired() && this.row.selected === this.isEmpty;
    if (this.isLive || isAwaited) this.row.setValue(text);
  }

  commit() {
    this.row.setValue(this.text);
    this.typed = undefined;
  }
}
