import { action, makeObservable, observable } from 'mobx';
import type { ChartPoint } from '@/components/charts';
import { range, terms } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { EavSearchListNetworkLayer, type SearchOptions } from '@/eav/requests';
import { readEach } from '@/services/answers';
import { dayjs, MomentFormats } from '@/utils/dates';
import { numberToPrettyStringFixed } from '@/utils/numbers';
import { DefaultDesktopWidget, figureOf, LatestLoad, type RoleScope } from '../../widget';

export enum EShaftWidgetOption {
  daily = 'daily',
  weekly = 'weekly',
  monthly = 'monthly',
}

/** The period of one point in the chart, and the format of its label on the time axis. */
export const SHAFT_OPTIONS = [
  { key: EShaftWidgetOption.daily, title: 'День', yMomentFormat: MomentFormats.CHART_DATE },
  { key: EShaftWidgetOption.weekly, title: 'Неделя', yMomentFormat: MomentFormats.CHART_WEEK },
  { key: EShaftWidgetOption.monthly, title: 'Месяц', yMomentFormat: MomentFormats.CHART_MONTHLY },
] as const;

type Option = (typeof SHAFT_OPTIONS)[number];

const ShaftRatingNetworkConstructor: SearchOptions = {
  app: 'access-to-accounting',
  // The role's condition for `agent` comes later, and the platform uses the last one.
  preFilters: [
    terms('agent', [SpecialItems.myself.id]),
    terms('status_id', [2551]),
    range('date_completed', SpecialItems.is_set.id),
  ],
  sort_direction: 'desc',
  sort_by: 'aggregate_title',
  limit: 15,
  no_summary: true,
  type_search: 'aggregate',
};

const title = {
  myself: 'Мой вал',
  my_department: 'Вал департамента',
  my_office: 'Вал офиса',
  my_company: 'Вал компании',
};

interface Bucket {
  aggregate_value_from?: string;
  aggregate_sum_val?: number | string;
}

export const sumText = (sum: number) => numberToPrettyStringFixed(sum, 3);

function getChartDataItem({ aggregate_value_from, aggregate_sum_val }: Bucket): ChartPoint {
  // A calendar day. It is read and formatted in the same zone, so it stays the same day.
  const day = dayjs(aggregate_value_from ?? null);
  if (!day.isValid()) throw new Error('it has no date');
  const y = figureOf(aggregate_sum_val);
  return {
    x: day.valueOf(),
    y,
    x_tooltip_label: day.format(MomentFormats.DATE_DOTS),
    y_tooltip_label: sumText(y),
  };
}

/** The turnover of the user's scope in the last days, weeks or months. */
export class ShaftWidgetService extends DefaultDesktopWidget {
  readonly networkService = new EavSearchListNetworkLayer(ShaftRatingNetworkConstructor);
  currentOption: Option = SHAFT_OPTIONS[0];
  /** The oldest first. */
  chartData: ChartPoint[] = [];
  isFirstFetching = true;
  private readonly load = new LatestLoad();

  constructor(role?: RoleScope) {
    super({ title, filterKey: 'agent' }, role);
    makeObservable(this, {
      currentOption: observable.ref,
      chartData: observable.ref,
      isFirstFetching: observable,
      loadData: action.bound,
      onSelectTab: action.bound,
    });
  }

  get maxValue() {
    return Math.max(0, ...this.chartData.map(({ y }) => y));
  }

  get isFetching() {
    return this.load.loading;
  }

  /** Whether the chart is empty because of a failure, not because there is no turnover. */
  get hasFailed() {
    return this.load.hasError && !this.isFetching && this.chartData.length === 0;
  }

  onSelectTab(option: Option) {
    // Sums of days must never be shown with the labels of weeks.
    if (option !== this.currentOption) this.chartData = [];
    this.currentOption = option;
    return this.loadData();
  }

  loadData(quietly?: boolean) {
    this.isFirstFetching = false;
    this.networkService.setGroupBy({
      field: { external_id: 'date_completed', options: this.currentOption.key },
      aggregate: [{ function: 'sum', arg: 'val' }],
    });
    return this.load.run(
      () => this.networkService.search({ filters: this.differentRoleFilters }),
      ({ data }) => {
        this.chartData = readEach('A sum of turnover', data as Bucket[], getChartDataItem).reverse();
      },
      quietly,
    );
  }
}
