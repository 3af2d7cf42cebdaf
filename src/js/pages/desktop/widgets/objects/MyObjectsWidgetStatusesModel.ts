import { action, computed, makeObservable, observable } from 'mobx';
import { EAdChannelId, objectRealtyAlias } from '@/configs/object-realty';
import { terms } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { EavSearchListNetworkLayer, type SearchOptions } from '@/eav/requests';
import { readEach } from '@/services/answers';
import { GeoConstants } from '@/utils/geo';
import {
  DefaultDesktopWidget,
  figureOf,
  joinFilters,
  LatestLoad,
  type RoleScope,
  type ToEavList,
} from '../../widget';
import { EMyObjectsWidgetStatusKeys, listFilterOf, MY_OBJECT_STATUSES_LIST, type Tile } from './tiles';

const counted = [
  terms('status_id', [SpecialItems.open.id]),
  terms('is_module_sn_24', [SpecialItems.not_set.id, false]),
];

const networkStatusesConfig: SearchOptions = {
  app: objectRealtyAlias,
  type_search: 'aggregate',
  sort_by: 'aggregate_title',
  sort_direction: 'desc',
  group_by: { field: 'status_id', aggregate: ['count'] },
  preFilters: counted,
};

const networkStopListConfig: SearchOptions = {
  ...networkStatusesConfig,
  preFilters: [...counted, terms('stop_fid', [{ type: 'ad_channels', id: EAdChannelId.Avito }])],
};

interface StatusRow {
  key?: number;
  aggregate_count?: number;
}

/** If one count is missing, the sum is unknown, and shown as 0. */
const sumOf = (rows: readonly StatusRow[]) =>
  figureOf(rows.reduce((sum, row) => sum + Number(row.aggregate_count), 0));

export interface MyObjectsWidgetStatusModel extends Tile {
  value: number;
}

/** The open objects of the user's scope, counted by status. */
export class MyObjectsWidgetStatusesModel extends DefaultDesktopWidget {
  readonly networkStatuses = new EavSearchListNetworkLayer(networkStatusesConfig);
  readonly networkStopList = new EavSearchListNetworkLayer(networkStopListConfig);
  /** True until the first successful load. */
  isFirstRequest = true;
  data: StatusRow[] = [];
  stopListDataSum = 0;
  private readonly load = new LatestLoad();

  constructor(
    private readonly toEavList: ToEavList,
    role?: RoleScope,
  ) {
    super({ filterKey: 'answerable' }, role);
    makeObservable(this, {
      isFirstRequest: observable,
      data: observable.ref,
      stopListDataSum: observable,
      statusModels: computed,
      searchData: action.bound,
    });
  }

  get loading() {
    return this.load.loading;
  }

  /** The number of objects in all open statuses, including those without a tile. */
  get total() {
    return sumOf(this.data);
  }

  get statusModels(): MyObjectsWidgetStatusModel[] {
    return MY_OBJECT_STATUSES_LIST.map((tile) => ({ ...tile, value: this.countOf(tile) }));
  }

  searchData(quietly?: boolean) {
    return this.load.run(
      () => Promise.all([this.rowsOf(this.networkStatuses), this.rowsOf(this.networkStopList)]),
      ([rows, stopped]) => {
        this.data = rows;
        this.stopListDataSum = sumOf(stopped);
        this.isFirstRequest = false;
      },
      quietly,
    );
  }

  onPress(tile: Tile) {
    const currentFilter = joinFilters(listFilterOf(tile), this.currentRoleFilter);
    this.toEavList({
      app: objectRealtyAlias,
      passProps: { currentFilter, customBound: GeoConstants.Russia.boundedBy },
    });
  }

  private countOf({ key, status }: Tile) {
    if (status) return sumOf(this.data.filter((row) => row.key === status));
    return key === EMyObjectsWidgetStatusKeys.STOP_LIST ? this.stopListDataSum : this.total;
  }

  private async rowsOf(network: EavSearchListNetworkLayer) {
    const { data } = await network.search({ filters: this.differentRoleFilters });
    return readEach('A count of objects', data as StatusRow[], ({ key, aggregate_count }) => ({
      key: Number(key),
      aggregate_count,
    }));
  }
}
