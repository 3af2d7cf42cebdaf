import { type Dayjs, MomentFormats } from '@/utils/dates';

export enum TimePeriodName {
  Month = 'month',
  Quarter = 'quarter',
  HalfYear = 'half-year',
  Year = 'year',
}

export interface Period {
  date_start: string;
  date_end: string;
}

/** The misspelt "previos" is the key that is sent. */
export type PeriodType = 'current' | 'previos';

export const periodTypes = [
  { key: 'current', title: 'Текущий' },
  { key: 'previos', title: 'Предыдущий' },
] as const;

/** A kind of period, which divides the year into parts of this many months. */
export class RatingPeriodValue {
  /** The present period and the two before it. */
  readonly momentPeriods: Period[];

  constructor(
    readonly key: TimePeriodName,
    readonly title: string,
    months: number,
    today: Dayjs,
  ) {
    const current = today.startOf('month').subtract(today.month() % months, 'month');
    this.momentPeriods = [0, 1, 2].map((back) => {
      const start = current.subtract(back * months, 'month');
      const end = start.add(months - 1, 'month').endOf('month');
      return { date_start: start.format(MomentFormats.DEFAULT), date_end: end.format(MomentFormats.DEFAULT) };
    });
  }

  /** The chosen period and the one to compare it with. */
  getRatingPeriod(type: PeriodType): Period[] {
    const first = type === 'previos' ? 1 : 0;
    return this.momentPeriods.slice(first, first + 2);
  }
}

export const ratingPeriodsOf = (today: Dayjs) =>
  [
    new RatingPeriodValue(TimePeriodName.Month, 'Месяц', 1, today),
    new RatingPeriodValue(TimePeriodName.Quarter, 'Квартал', 3, today),
    new RatingPeriodValue(TimePeriodName.HalfYear, 'Полугодие', 6, today),
    new RatingPeriodValue(TimePeriodName.Year, 'Год', 12, today),
  ] as const;
