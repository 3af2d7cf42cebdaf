import { action, computed, makeObservable, observable } from 'mobx';

export const PAGE_SIZES = {
  SEARCH_ITEMS: 10,
  NOTIFICATION_ITEMS: 10,
  MESSAGE_HISTORY: 15,
  COMMENTS_ACTIVITY: 10,
  TASKS: 20,
  MAX_EAV_CARD_LIST_COUNT: 100,
  COMMUNICATIONS_CHAT_MESSAGE_PAGE_ITEMS: 20,
} as const;

export type PageSize = number | keyof typeof PAGE_SIZES;

export const pageSizeOf = (size: PageSize): number => (typeof size === 'number' ? size : PAGE_SIZES[size]);

export interface PageRequest {
  offset: number;
  /** All that is loaded, where a list is renewed: `readPage` asks for it in steps. */
  limit: number;
  pageSize: number;
  /** False once the list was restarted: the reply is stale then. */
  isCurrent: () => boolean;
}

export interface PageResult<T> {
  /** How many items came; fewer than were asked for end the list. */
  newItemCount: number;
  data: T;
}

/** Sends the request and keeps the items: in place of all others when `offset` is 0, else behind them. */
export type PageHandler<T> = (request: PageRequest) => Promise<PageResult<T>>;

export interface PaginationOptions<T> {
  pageSize: PageSize;
  handlerNewItems: PageHandler<T>;
  /** Shows the list as loading before anything was asked; true unless given. */
  isLoadingOnInit?: boolean;
}

export abstract class AbstractService {
  clear(): void {}
}

/** Knows which page of a list comes next and whether there is one; the items are its owner's. */
export class PaginationHelper<T = unknown> extends AbstractService {
  page = 0;
  pageSize: number;
  handleNewItems: PageHandler<T>;
  isAllLoaded = false;
  nextPageLoading = false;
  refreshing: boolean;
  private newest = 0;
  /** Resolves when what is loaded has been renewed, or could not be. */
  renewal: Promise<void> | undefined;

  constructor({ pageSize, handlerNewItems, isLoadingOnInit = true }: PaginationOptions<T>) {
    super();
    this.pageSize = pageSizeOf(pageSize);
    this.handleNewItems = handlerNewItems;
    this.refreshing = isLoadingOnInit;
    makeObservable(this, {
      page: observable,
      isAllLoaded: observable,
      nextPageLoading: observable,
      refreshing: observable,
      loading: computed,
      setRefreshing: action.bound,
      setNextPageLoading: action.bound,
      setIsAllLoaded: action.bound,
      setPage: action.bound,
      increasePage: action.bound,
      handleNewItemsPromise: action.bound,
      refresh: action.bound,
      nextPage: action.bound,
      reset: action,
    });
  }

  get loading(): boolean {
    return this.refreshing || this.nextPageLoading;
  }

  setRefreshing(refreshing: boolean) {
    this.refreshing = refreshing;
  }

  setNextPageLoading(loading: boolean) {
    this.nextPageLoading = loading;
  }

  setIsAllLoaded(isAllLoaded: boolean) {
    this.isAllLoaded = isAllLoaded;
  }

  setPage(page: number) {
    this.page = page;
  }

  increasePage() {
    this.page += 1;
  }

  handleNewItemsPromise(result: PageResult<T>, limit = this.pageSize): PageResult<T> {
    this.isAllLoaded = result.newItemCount < limit;
    return result;
  }

  /** Nothing is loaded any more: the next page is the first, and what is pending is dropped. */
  reset() {
    this.newest += 1;
    this.renewal = undefined;
    this.page = 0;
    this.isAllLoaded = false;
    this.refreshing = false;
  }

  init(): Promise<unknown> {
    return this.refresh();
  }

  refresh(): Promise<PageResult<T>> {
    const mine = ++this.newest;
    this.renewal = undefined;
    this.refreshing = true;
    return this.load(0, mine, () => this.setPage(1)).finally(() => {
      if (mine === this.newest) this.setRefreshing(false);
    });
  }

  /** Asks again for everything that is loaded. It stays in sight meanwhile, and the list does not show as loading. */
  renew(): Promise<PageResult<T>> {
    if (this.page === 0 || this.refreshing) return this.refresh();
    const mine = ++this.newest;
    const end = () => {
      if (mine === this.newest) this.renewal = undefined;
    };
    // A page that is on its way comes with the others.
    const pages = this.page + Number(this.nextPageLoading);
    const renewed = this.load(0, mine, () => this.setPage(pages), pages * this.pageSize);
    this.renewal = renewed.then(end, end);
    return renewed;
  }

  /** Waits for a renewal. Rejects without a reason when there is nothing to load. */
  nextPage(): Promise<PageResult<T>> {
    const { newest, renewal } = this;
    if (renewal !== undefined)
      return renewal.then(() => (newest === this.newest ? this.nextPage() : Promise.reject()));
    if (this.isAllLoaded || this.loading) return Promise.reject();
    this.nextPageLoading = true;
    return this.load(this.page * this.pageSize, this.newest, this.increasePage).finally(() =>
      this.setNextPageLoading(false),
    );
  }

  /** The page counts only when it has arrived: one that failed is asked for again. */
  private async load(
    offset: number,
    mine: number,
    onArrived: () => void,
    limit = this.pageSize,
  ): Promise<PageResult<T>> {
    const isCurrent = () => mine === this.newest;
    const result = await this.handleNewItems({ offset, limit, pageSize: this.pageSize, isCurrent });
    if (!isCurrent()) return result;
    onArrived();
    return this.handleNewItemsPromise(result, limit);
  }
}
