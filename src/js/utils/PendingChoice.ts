import { action, computed, makeObservable, observable } from 'mobx';

/** A choice that is taken once its answer has come. Any other choice cancels it, so a late answer replaces nothing. */
export class PendingChoice {
  private pending: Promise<void> | undefined = undefined;

  constructor() {
    makeObservable<this, 'pending'>(this, {
      pending: observable.ref,
      isPending: computed,
      take: action.bound,
      cancel: action.bound,
    });
  }

  /** Whoever sends what was chosen waits until this is false. */
  get isPending(): boolean {
    return this.pending !== undefined;
  }

  /** Rejects like the answer, unless the choice was cancelled before. */
  take<T>(answer: Promise<T>, use: (value: T) => void): Promise<void> {
    const end = action((finish: () => void) => {
      if (this.pending !== mine) return;
      this.pending = undefined;
      finish();
    });
    const mine: Promise<void> = answer.then(
      (value) => end(() => use(value)),
      (failure) =>
        end(() => {
          throw failure;
        }),
    );
    this.pending = mine;
    return mine;
  }

  cancel() {
    this.pending = undefined;
  }
}
