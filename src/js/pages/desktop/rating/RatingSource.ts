import { action, makeObservable, observable } from 'mobx';
import type { AppearancePressableProps } from '@/base/appearance';
import type { PageRequest, PaginationOptions } from '@/eav/requests';
import { readEach } from '@/services/answers';
import { NetworkService, type RequestRecord } from '@/services/network';
import { Latest } from '@/utils/Latest';

export enum EAgentRatingFilterTabs {
  Global = 'Global',
  Company = 'Company',
  Office = 'Office',
  Department = 'Department',
}

export interface Scope {
  key: EAgentRatingFilterTabs;
  title: string;
  /** The kind of the user's unit. Absent for the whole network. */
  unit?: 'company' | 'office' | 'department';
}

export const SCOPES: readonly Scope[] = [
  { key: EAgentRatingFilterTabs.Global, title: 'По сети' },
  { key: EAgentRatingFilterTabs.Company, title: 'По компании', unit: 'company' },
  { key: EAgentRatingFilterTabs.Office, title: 'По офису', unit: 'office' },
  { key: EAgentRatingFilterTabs.Department, title: 'По отделу', unit: 'department' },
];

/** One row of either rating. */
export interface RatedAgent {
  personId: number;
  fio: string;
  avatar?: string | null;
  jobPosition: string;
  company: string;
  /** Absent if it follows from the position in the list. */
  place?: number;
  old_place?: number;
  score?: string;
}

/** One way to rank agents. It keeps its scope and rows while the other one is shown. */
export abstract class RatingSource<Raw = unknown> {
  abstract readonly title: string;
  abstract readonly tabs: readonly Scope[];
  readonly topBarButtons: readonly AppearancePressableProps[] = [];
  readonly paginationProps: PaginationOptions<RatedAgent[]> = {
    pageSize: 20,
    handlerNewItems: (page) => this.loadPage(page),
  };
  scope = SCOPES[0]!;
  data: RatedAgent[] = [];
  /** The page that has failed, until another one is requested. */
  failed: 'first' | 'next' | undefined = undefined;
  protected refresh = () => {};
  /** The first page's request to which the rows belong. */
  private shownFor = '';
  private readonly network = new NetworkService();
  private readonly latest = new Latest();

  constructor() {
    makeObservable(this, {
      scope: observable.ref,
      data: observable.ref,
      failed: observable,
      onSelectedTab: action.bound,
      setData: action,
      setFailed: action,
    });
  }

  protected abstract request(page: Pick<PageRequest, 'offset' | 'limit'>): RequestRecord;
  protected abstract read(record: Raw): RatedAgent;

  setRefreshFunction(refresh: () => void) {
    this.refresh = refresh;
  }

  onSelectedTab(scope: Scope) {
    this.scope = scope;
    this.refresh();
  }

  setData(rows: RatedAgent[]) {
    // Places may change between two pages, so a person may occur twice.
    this.data = rows.filter(
      (row, index) => rows.findIndex(({ personId }) => personId === row.personId) === index,
    );
  }

  setFailed(failed: RatingSource['failed']) {
    this.failed = failed;
  }

  private async loadPage({ offset, limit }: PageRequest) {
    const isCurrent = this.latest.begin();
    const question = JSON.stringify(this.request({ offset: 0, limit }));
    this.setFailed(undefined);
    try {
      const reply = await this.network.fetch<{ data: Raw[] | null }>(this.request({ offset, limit }));
      const rows = readEach('A place of the rating', reply.data, (record) => this.read(record));
      if (isCurrent()) {
        this.setData(offset === 0 ? rows : [...this.data, ...rows]);
        this.shownFor = question;
      }
      return { newItemCount: reply.data?.length ?? 0, data: rows };
    } catch (failure) {
      // The rows of one scope or period must not be shown under the name of another.
      if (isCurrent() && question !== this.shownFor) this.setData([]);
      if (isCurrent()) this.setFailed(offset === 0 ? 'first' : 'next');
      throw failure;
    }
  }
}
