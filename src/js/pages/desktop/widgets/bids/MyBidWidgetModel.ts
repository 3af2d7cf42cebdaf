import { action, makeObservable, observable } from 'mobx';
import { BID_ALIAS, EBidFields } from '@/configs/bid';
import { EavSearchListNetworkLayer, type SearchOptions } from '@/eav/requests';
import { readEach } from '@/services/answers';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { DefaultDesktopWidget, LatestLoad, type RoleScope } from '../../widget';
import { EFiltersType, MY_BID_WIDGET_TEXT_MAP, makeRequestFilter } from './buckets';
import { MyBidWidgetItemModel, type NeedRow } from './MyBidWidgetItemModel';

const networkListConfig: SearchOptions = {
  app: BID_ALIAS,
  type_search: 'aggregate',
  no_summary: true,
  sort_by: 'aggregate_title',
  sort_direction: 'desc',
  group_by: { field: 'need', aggregate: ['count'] },
};

const title = {
  myself: MY_BID_WIDGET_TEXT_MAP.MY_BIDS,
  my_department: 'Заявки департамента',
  my_office: 'Заявки офиса',
  my_company: 'Заявки компании',
};

/** The open bids, counted by the day of their next contact. */
export class MyBidWidgetModel extends DefaultDesktopWidget {
  readonly network = new EavSearchListNetworkLayer(networkListConfig);
  /** True until the first successful load. */
  firstQuery = true;
  data: MyBidWidgetItemModel[] = [];
  private readonly load = new LatestLoad();

  constructor(role?: RoleScope) {
    super({ title, filterKey: EBidFields.agent }, role);
    makeObservable(this, {
      firstQuery: observable,
      data: observable.ref,
      loadData: action.bound,
      setData: action,
    });
  }

  get loading() {
    return this.load.loading;
  }

  get creatorFormPanelVisible() {
    return this.data.length === 0 && !this.loading && !this.firstQuery;
  }

  /** Whether there are no calls left for today. */
  get emptyHeaderVisible() {
    return !this.data.some(({ type }) => type === EFiltersType.OVERDUE || type === EFiltersType.TODAY);
  }

  setData(cards: readonly MyBidWidgetItemModel[]) {
    this.data = cards.filter((card) => card.visible);
    this.firstQuery = false;
  }

  loadData(quietly?: boolean) {
    return this.load.run(
      () => Promise.all(Object.values(EFiltersType).map((bucket) => this.count(bucket))),
      (cards) => this.setData(cards),
      quietly,
    );
  }

  private async count(bucket: EFiltersType) {
    const { timezone } = mainUserInfoStore;
    const filters = [...makeRequestFilter(timezone, bucket), ...this.differentRoleFilters];
    const { data } = await this.network.search({ filters });
    const rows = readEach('A count of bids', data as NeedRow[], ({ value, aggregate_count }) => ({
      value,
      aggregate_count,
    }));
    return new MyBidWidgetItemModel(bucket, rows, this.currentRoleFilter, timezone);
  }
}
