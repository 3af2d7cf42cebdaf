import { action, makeObservable, observable } from 'mobx';
import type { EavRecord, FilterEntry } from '@/eav/model';
import { UnreadableReplyError } from '@/platform/http';
import { getSearchUrl, NetworkService } from '@/services/network';

export type SortDirection = 'asc' | 'desc';

/** How an aggregate search groups what it finds. */
export interface GroupBy {
  /** A date field also names the length of its groups. */
  field: string | { external_id: string; options: string };
  aggregate: (string | { function: string; arg: string })[];
}

export interface SearchOptions {
  /** The application that is searched. */
  app: string;
  limit?: number | null;
  offset?: number | null;
  /** Sent before the filters of each call. */
  preFilters?: readonly FilterEntry[];
  sort_by?: string | null;
  sort_direction?: SortDirection | null;
  no_summary?: boolean | null;
  /** Absent for a plain list. */
  type_search?: 'meta' | 'aggregate' | 'bbox' | 'cluster' | null;
  group_by?: GroupBy | null;
}

interface SearchCall {
  filters?: readonly FilterEntry[];
  offset?: number | null;
  limit?: number | null;
}

export interface SearchReply<T = EavRecord> {
  data: T[];
  meta: { filtered: number; total: number; [member: string]: unknown };
}

/** Leaves out unset values; 0 and false count as set. */
const onlySet = <T extends object>(members: T) =>
  Object.fromEntries(
    Object.entries(members).filter(([, value]) => value !== null && value !== undefined),
  ) as Partial<T>;

export const searchBody = (options: SearchOptions, call: SearchCall = {}) =>
  onlySet({
    filter_values: onlySet({
      filters: [...(options.preFilters ?? []), ...(call.filters ?? [])],
      sort_direction: options.sort_direction,
      sort_by: options.sort_by,
      group_by: options.group_by,
    }),
    offset: call.offset ?? options.offset,
    limit: call.limit ?? options.limit,
    no_summary: options.no_summary,
    type_search: options.type_search,
  });

/** Searches the records of one application. */
export class EavSearchListNetworkLayer extends NetworkService implements SearchOptions {
  readonly app: string;
  readonly limit: SearchOptions['limit'];
  readonly offset: SearchOptions['offset'];
  preFilters: readonly FilterEntry[];
  sort_by: SearchOptions['sort_by'];
  sort_direction: SearchOptions['sort_direction'];
  readonly no_summary: SearchOptions['no_summary'];
  readonly type_search: SearchOptions['type_search'];
  group_by: SearchOptions['group_by'];
  private readonly url: string;

  constructor(options: SearchOptions) {
    super();
    this.app = options.app;
    this.limit = options.limit;
    this.offset = options.offset;
    this.preFilters = options.preFilters ?? [];
    this.sort_by = options.sort_by;
    this.sort_direction = options.sort_direction;
    this.no_summary = options.no_summary;
    this.type_search = options.type_search;
    this.group_by = options.group_by;
    this.url = getSearchUrl(options.app);
    makeObservable(this, {
      group_by: observable.ref,
      sort_by: observable,
      sort_direction: observable,
      search: action,
      setSortBy: action,
      setSortDirection: action,
      setGroupBy: action,
      setPreFilters: action,
    });
  }

  async search(call: SearchCall = {}): Promise<SearchReply> {
    const request = { url: this.url, method: 'POST', body: searchBody(this, call) };
    const reply = await this.fetch<SearchReply | null>(request);
    // Else an unreadable answer would look like an empty result.
    if (reply?.data === undefined) throw new UnreadableReplyError();
    return reply;
  }

  setSortBy(sort_by: SearchOptions['sort_by']) {
    this.sort_by = sort_by;
  }

  setSortDirection(sort_direction: SearchOptions['sort_direction']) {
    this.sort_direction = sort_direction;
  }

  setGroupBy(group_by: SearchOptions['group_by']) {
    this.group_by = group_by;
  }

  setPreFilters(preFilters: readonly FilterEntry[]) {
    this.preFilters = preFilters;
  }
}
