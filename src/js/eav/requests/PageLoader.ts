import { action, makeObservable, observable } from 'mobx';
import { asFetchError, tellFailure } from '@/services/network';
import { Latest } from '@/utils/Latest';
import type { PaginationHelper } from './PaginationHelper';

type Asked = 'refresh' | 'nextPage';

/** Loads the pages of a list for its view. Never rejects: a failure is toasted, and kept for a retry. */
export class PageLoader {
  private failed: Asked | undefined = undefined;
  private readonly latest = new Latest();

  constructor(
    private pages: Omit<PaginationHelper, 'handleNewItems' | 'handleNewItemsPromise'>,
    /** The text of the toast if the platform refuses the request. */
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

  /** Whether the first page was loaded or has failed. */
  get hasEnded() {
    return this.pages.page > 0 || this.failed !== undefined;
  }

  /** Whether the last request has succeeded. Only then an empty list means that there are no records. */
  get isAnswered() {
    return this.pages.page > 0 && !this.pages.loading && !this.failed;
  }

  readonly refresh = () => this.ask('refresh');

  /** Updates the loaded records, which stay visible meanwhile. Does nothing before the first page. */
  readonly renew = async () => {
    if (this.pages.page === 0) return;
    // If the first page had failed, this also repairs that. The failure of a later page remains.
    const isMended = this.failed === 'refresh' ? this.latest.begin() : () => false;
    try {
      await this.pages.renew();
      if (isMended()) this.setFailed(undefined);
    } catch (failure) {
      tellFailure(failure, this.refused);
    }
  };

  /** Loads the next page. After a failure only the user can retry. */
  readonly nextPage = async () => {
    await this.pages.renewal;
    if (this.isAnswered && !this.pages.isAllLoaded) await this.ask('nextPage');
  };

  readonly retry = async () => {
    if (this.failed && !this.pages.loading) await this.ask(this.failed);
  };

  /** For a sign-out, after which a running request never settles. */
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
