import type { SavedFilter } from '@/eav/filters/store';
import { joinFilters } from '../../widget';
import {
  BUCKET_EVENTS,
  type EFiltersType,
  type EPrefiltersKey,
  MY_BID_WIDGET_TEXT_MAP,
  makePrefilter,
  NEEDS,
} from './buckets';

/** How many bids have one need. */
export interface NeedRow {
  value?: { values?: { id?: number }[] | null } | null;
  aggregate_count?: number | null;
}

/** The card of one bucket. */
export class MyBidWidgetItemModel {
  constructor(
    readonly type: EFiltersType,
    private readonly rows: readonly NeedRow[],
    private readonly currentRoleFilter: SavedFilter,
    private readonly timezone: string,
  ) {}

  get title() {
    return MY_BID_WIDGET_TEXT_MAP[this.type];
  }

  get analytic_event() {
    return BUCKET_EVENTS[this.type];
  }

  get buyersCount() {
    return this.countOf(NEEDS.BUYERS);
  }

  get sellersCount() {
    return this.countOf(NEEDS.SELLERS);
  }

  get visible() {
    return this.buyersCount + this.sellersCount > 0;
  }

  /** The filter for exactly the bids that are counted in this group. */
  listFilter(group: EPrefiltersKey) {
    return joinFilters(makePrefilter(this.timezone, this.type, group), this.currentRoleFilter);
  }

  private findModelItemByNeedId(need: number) {
    return this.rows.find(({ value }) => value?.values?.[0]?.id === need);
  }

  private countOf(needs: readonly number[]) {
    return needs.reduce((sum, need) => sum + (this.findModelItemByNeedId(need)?.aggregate_count ?? 0), 0);
  }
}
