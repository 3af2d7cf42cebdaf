import { action, computed, makeObservable, observable } from 'mobx';

/**
 * A choice that takes effect when its request is answered. A newer choice cancels the older ones, so that no
 * late answer replaces it. With `takesSeveral` all pending choices take effect.
 */
export class PendingChoice {
  private pending: readonly Promise<void>[] = [];

  constructor(private readonly takesSeveral = false) {
    makeObservable<this, 'pending'>(this, {
      pending: observable.ref,
      isPending: computed,
      take: action.bound,
      cancel: action.bound,
    });
  }

  /** While this is true, the chosen value must not be sent yet. */
  get isPending(): boolean {
    return this.pending.length > 0;
  }

  /** Rejects like the answer, unless the choice was cancelled before. */
  take<T>(answer: Promise<T>, use: (value: T) => void): Promise<void> {
    const end = action((finish: () => void) => {
      if (!this.pending.includes(mine)) return;
      this.pending = this.pending.filter((one) => one !== mine);
      finish();
    });
    const mine: Promise<void> = answer.then(
      (value) => end(() => use(value)),
      (failure) =>
        end(() => {
          throw failure;
        }),
    );
    this.pending = this.takesSeveral ? [...this.pending, mine] : [mine];
    return mine;
  }

  cancel() {
    this.pending = [];
  }
}
