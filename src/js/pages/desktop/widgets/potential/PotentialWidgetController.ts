import type { SavedFilter } from '@/eav/filters/store';
import { EavInitService, range, terms } from '@/eav/model';
import { SpecialItems } from '@/eav/relations';
import { EavSearchListNetworkLayer } from '@/eav/requests';
import { dayjs, MomentFormats } from '@/utils/dates';
import { formatRoubles } from '@/utils/moneyFormatter';
import { PLURAL_FORMS, pluralForm } from '@/utils/plural';
import { zonedPoint } from '@/utils/time';
import { inZone } from '@/utils/zones';
import { AbstractPieChartController, type AggregateRow } from '../../pieChart';
import { figureOf, type ToEavList } from '../../widget';

export enum MonthKeys {
  CURRENT = 0,
  FUTURE = 1,
  PAST = 2,
}

/** Whole months from this one, as the platform writes them. */
const MONTH_CODES = { CURRENT: '+0mr', FUTURE: '+1mr', PAST: '-1mr' };

const APP = 'deal';
/** The statuses of deals that have not failed. */
const STATUSES = [182, 183, 188, 184, 185, 186];

const isMine = terms('agents', [SpecialItems.myself.id]);

/** The first and the last moment of a month. In a list the code itself would mean a single day. */
function monthSpan(code: string, now: number, timezone: string) {
  const month = dayjs.utc(inZone(now, timezone).format('YYYY-MM-01')).add(Number.parseInt(code, 10), 'month');
  const start = (later: number) =>
    zonedPoint(month.add(later, 'month').format(MomentFormats.DEFAULT), 0, timezone);
  return {
    from: start(0).format(MomentFormats.ISO),
    to: start(1).subtract(1, 'second').format(MomentFormats.ISO),
    timezone,
  };
}

/** The fees that the user can expect from the deals of one month. */
export class PotentialWidgetController extends AbstractPieChartController {
  readonly networkInitService = new EavInitService(APP);
  readonly networkListService: EavSearchListNetworkLayer;
  /** The time from which the month is counted, even after the next one has begun. */
  private askedAt = Date.now();

  constructor(
    readonly monthKey: keyof typeof MonthKeys,
    private readonly toEavList: ToEavList,
    private readonly timezone: string,
  ) {
    super();
    const code = MONTH_CODES[monthKey];
    this.networkListService = new EavSearchListNetworkLayer({
      app: APP,
      preFilters: [
        terms('status_id', STATUSES),
        isMine,
        range('dateDeal', { from: code, to: code, timezone }),
      ],
      sort_direction: 'asc',
      sort_by: 'aggregate_sum_feePlanForAgent',
      group_by: { field: 'status_id', aggregate: [{ function: 'sum', arg: 'feePlanForAgent' }, 'count'] },
      limit: 200,
      type_search: 'aggregate',
    });
  }

  override get totalText() {
    return this.formatValue(this.dataSum);
  }

  override get subtitle() {
    const count = this.eavModels.reduce((sum, row) => sum + figureOf(row.aggregate_count), 0);
    return `${count} ${pluralForm(count, PLURAL_FORMS.DEALS)}`;
  }

  override formatValue(value: number) {
    return formatRoubles(value);
  }

  override searchData(quietly?: boolean) {
    this.askedAt = Date.now();
    return super.searchData(quietly);
  }

  onPressData(id: string | undefined) {
    if (id)
      this.toEavList({ app: APP, passProps: { currentFilter: this.getListFiltersByStatusId(Number(id)) } });
  }

  getListFiltersByStatusId(status: number): SavedFilter {
    const dateDeal = monthSpan(MONTH_CODES[this.monthKey], this.askedAt, this.timezone);
    return {
      value: [terms('status_id', [status]), range('dateDeal', dateDeal), isMine],
      view_state: {
        status_id: { value: [status], invert: false },
        dateDeal,
        agents: { invert: false, value: [SpecialItems.myself] },
      },
    };
  }

  protected override dataAdapter(row: AggregateRow) {
    return { ...super.dataAdapter(row), value: figureOf(row.aggregate_sum_feePlanForAgent) };
  }
}
