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
  /** How many items to load: a page or, for an update, all loaded pages. `readPage` splits large numbers. */
  limit: number;
  pageSize: number;
  /** False after a restart of the list: the answer is then outdated. */
  isCurrent: () => boolean;
}

export interface PageResult<T> {
  /** How many items the answer had. Fewer than requested mean the end of the list. */
  newItemCount: number;
  data: T;
}

/** Sends the request and stores the items: instead of all others if `offset` is 0, else after them. */
export type PageHandler<T> = (request: PageRequest) => Promise<PageResult<T>>;

export interface PaginationOptions<T> {
  pageSize: PageSize;
  handlerNewItems: PageHandler<T>;
  /** Whether the list shows as loading before the first request; by default true. */
  isLoadingOnInit?: boolean;
}

export abstract class AbstractService {
  clear(): void {}
}

/** Knows the next page of a list, and whether there is one. The owner of the list stores the items. */
export class PaginationHelper<T = unknown> extends AbstractService {
  page = 0;
  pageSize: number;
  handleNewItems: PageHandler<T>;
  isAllLoaded = false;
  nextPageLoading = false;
  refreshing: boolean;
  private newest = 0;
  /** Resolves when the running `renew` has ended, successfully or not. */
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

  /** Starts from the first page again. Answers to running requests are ignored. */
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

  /** Loads all loaded pages again. They stay visible meanwhile, and the list does not show as loading. */
  renew(): Promise<PageResult<T>> {
    if (this.page === 0 || this.refreshing) return this.refresh();
    const mine = ++this.newest;
    const end = () => {
      if (mine === this.newest) this.renewal = undefined;
    };
    // Includes a page that is being loaded.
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

  /** The page counts only after its answer, so a failed one is requested again. */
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
