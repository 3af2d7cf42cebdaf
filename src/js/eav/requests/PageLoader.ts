import { action, makeObservable, observable } from 'mobx';
import { asFetchError, tellFailure } from '@/services/network';
import { Latest } from '@/utils/Latest';
import type { PaginationHelper } from './PaginationHelper';

type Asked = 'refresh' | 'nextPage';

/** Asks for the pages of a list on its view's behalf: nothing rejects, and a failure is told and stays to be seen. */
export class PageLoader {
  private failed: Asked | undefined = undefined;
  private readonly latest = new Latest();

  constructor(
    private pages: Omit<PaginationHelper, 'handleNewItems' | 'handleNewItemsPromise'>,
    /** Told when the platform refuses the request. */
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

  /** Only then does a list without rows mean that there are none. */
  get isAnswered() {
    return this.pages.page > 0 && !this.pages.loading && !this.failed;
  }

  readonly refresh = () => this.ask('refresh');

  /** After a failure it is for the user to ask again. */
  readonly nextPage = async () => {
    if (this.isAnswered && !this.pages.isAllLoaded) await this.ask('nextPage');
  };

  readonly retry = async () => {
    if (this.failed && !this.pages.loading) await this.ask(this.failed);
  };

  /** A request that a sign-out has cut short never ends. */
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
