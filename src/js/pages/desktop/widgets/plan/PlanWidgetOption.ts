import type { FilterEntry } from '@/eav/model';
import { range, terms } from '@/eav/model';
import { type PeriodType, TimePeriodName } from '../../rating';

export const PLAN_PERIODS = [
  {
    key: TimePeriodName.Month,
    title: 'Месяц',
    id: 1390,
    months: 1,
    current: 'Текущий месяц',
    previos: 'Предыдущий месяц',
  },
  {
    key: TimePeriodName.Quarter,
    title: 'Квартал',
    id: 1391,
    months: 3,
    current: 'Текущий квартал',
    previos: 'Предыдущий квартал',
  },
  {
    key: TimePeriodName.HalfYear,
    title: 'Полугодие',
    id: 1392,
    months: 6,
    current: 'Текущее полугодие',
    previos: 'Предыдущее полугодие',
  },
] as const;

/** The months up to the present one, or as many before them: not a quarter or half of the calendar. */
export class PlanWidgetOption {
  readonly period: TimePeriodName;
  readonly title: string;
  readonly filterParams: FilterEntry[];

  constructor(
    { key, id, months, ...titles }: (typeof PLAN_PERIODS)[number],
    readonly periodType: PeriodType,
    timezone: string,
  ) {
    const monthsAgo = (count: number) => {
      const code = count ? `-${count}mr` : '+0mr';
      return { from: code, to: code, timezone };
    };
    const ended = periodType === 'previos' ? months : 0;
    this.period = key;
    this.title = titles[periodType];
    this.filterParams = [
      range('startDate', monthsAgo(ended + months - 1)),
      range('stopDate', monthsAgo(ended)),
      terms('planningPeriod', [id]),
    ];
  }
}
