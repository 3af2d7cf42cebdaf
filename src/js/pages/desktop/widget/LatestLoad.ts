import { action, makeObservable, observable, runInAction } from 'mobx';
import { tellFailure } from '@/services/network';
import { Latest } from '@/utils/Latest';

/**
 * The state of a widget's last load. The flags of a network object do not fit: they are set only after the
 * token was read, and a replaced request counts as failed.
 */
export class LatestLoad {
  /** True before the first load, too: the widget is already drawn then, but must not say that it is empty. */
  loading = true;
  /** Whether the last visible load has failed, and no quiet one has succeeded since. */
  hasError = false;
  private readonly latest = new Latest();

  constructor() {
    makeObservable(this, { loading: observable, hasError: observable, run: action });
  }

  /**
   * Never rejects. Only the last load calls `take`, as an action. A quiet load does not set `loading`, and
   * its failure does not set `hasError`.
   */
  async run<Reply>(ask: () => Promise<Reply>, take: (reply: Reply) => void, quietly = false): Promise<void> {
    const isCurrent = this.latest.begin();
    if (!quietly) {
      this.loading = true;
      this.hasError = false;
    }
    try {
      const reply = await ask();
      if (!isCurrent()) return;
      runInAction(() => {
        take(reply);
        this.end(false);
      });
    } catch (failure) {
      if (!isCurrent()) return;
      // A quiet load may have replaced a visible one, which then counts as failed.
      runInAction(() => this.end(this.loading || this.hasError));
      tellFailure(failure);
    }
  }

  private end(hasError: boolean) {
    this.loading = false;
    this.hasError = hasError;
  }
}
