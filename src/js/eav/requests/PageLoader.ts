import { action, makeObservable, observable } from 'mobx';
import { asFetchError, tellFailure } from '@/services/network';
import { Latest } from '@/utils/Latest';
import type { PaginationHelper } from './PaginationHelper';

type Asked = 'refresh' | 'nextPage';

/** Loads the pages of a list for its view: nothing rejects, and a failure is toasted and kept for a retry. */
export class PageLoader {
  private failed: Asked | undefined = undefined;
  private readonly latest = new Latest();

  constructor(
    private pages: Omit<PaginationHelper, 'handleNewItems' | 'handleNewItemsPromise'>,
    /** The toast for a request that the platform refuses. */
    private refused?: string,
  ) {
    makeObservable<this, 'failed' | 'setFailed'>(this, {
      failed: observable,
      setFailed: action,
      reset: action,
    });
  }

  get hasFailed() {
    return this.failed !== undefined && !this.pages.loading;
  }

  /** A first page has come, or failed to. */
  get hasEnded() {
    return this.pages.page > 0 || this.failed !== undefined;
  }

  /** The last request has succeeded: only then does a list without rows mean that there are none. */
  get isAnswered() {
    return this.pages.page > 0 && !this.pages.loading && !this.failed;
  }

  readonly refresh = () => this.ask('refresh');

  /** Takes in what has come since the list was loaded, if it was. Its rows stay in sight meanwhile. */
  readonly renew = async () => {
    if (this.pages.page === 0) return;
    // A first page that has failed to come is among what comes now, an older one is not.
    const isMended = this.failed === 'refresh' ? this.latest.begin() : () => false;
    try {
      await this.pages.renew();
      if (isMended()) this.setFailed(undefined);
    } catch (failure) {
      tellFailure(failure, this.refused);
    }
  };

  /** Loads one more page. After a failure it does not: only the user retries. */
  readonly nextPage = async () => {
    await this.pages.renewal;
    if (this.isAnswered && !this.pages.isAllLoaded) await this.ask('nextPage');
  };

  readonly retry = async () => {
    if (this.failed && !this.pages.loading) await this.ask(this.failed);
  };

  /** For sign-out, after which a pending request never settles. */
  reset() {
    this.latest.cancel();
    this.failed = undefined;
    this.pages.reset();
    this.pages.setNextPageLoading(false);
  }

  private async ask(what: Asked) {
    const isCurrent = this.latest.begin();
    try {
      await this.pages[what]();
      if (isCurrent()) this.setFailed(undefined);
    } catch (failure) {
      if (!isCurrent() || asFetchError(failure).aborted) return;
      this.setFailed(what);
      tellFailure(failure, this.refused);
    }
  }

  private setFailed(what: Asked | undefined) {
    this.failed = what;
  }
}
