import type { ActionSheetSection } from '@/services/sheets';
import { type Dayjs, STANDARD_DATE_FORMAT } from '@/utils/dates';
import { zonedPoint } from '@/utils/time';
import { inZone } from '@/utils/zones';

type Range = [start: Dayjs | undefined, end: Dayjs | undefined];

const titles = {
  PAST: 'Все прошедшие',
  LAST_MONTH: 'Прошлый месяц',
  LAST_7_DAYS: 'Предыдущие 7 дней',
  LAST_30_DAYS: 'Предыдущие 30 дней',
  LAST_HALF_YEAR: 'Предыдущие полгода',
  YESTERDAY: 'Вчера',
  TODAY: 'Сегодня',
  CURRENT_WEEK: 'На этой недели',
  CURRENT_MONTH: 'В этом месяце',
  FUTURE: 'Все будущие',
} as const;

export type EReservedTimeRange = keyof typeof titles;
const keys = Object.keys(titles) as EReservedTimeRange[];

/** Predefined ranges as rows of an action sheet. */
export const ReservedTimeRangeActionSections: readonly ActionSheetSection<EReservedTimeRange>[] = [
  { key: '0', data: keys.map((key) => ({ key, title: titles[key] })) },
];

/** From the start of one day to the end of another in the user's zone. Undefined means no limit. */
export function getReservedTimeRange(key: EReservedTimeRange, zone: string, now: number = Date.now()): Range {
  const today = inZone(now, zone);
  const from = (day: Dayjs) => zonedPoint(day.format(STANDARD_DATE_FORMAT), 0, zone);
  const to = (day: Dayjs) => from(day.add(1, 'day')).subtract(1, 'ms');
  const lastMonth = today.subtract(1, 'month');
  const ranges: Record<EReservedTimeRange, Range> = {
    PAST: [undefined, to(today)],
    LAST_MONTH: [from(lastMonth.startOf('month')), to(lastMonth.endOf('month'))],
    LAST_7_DAYS: [from(today.subtract(6, 'day')), to(today)],
    LAST_30_DAYS: [from(today.subtract(29, 'day')), to(today)],
    LAST_HALF_YEAR: [from(today.subtract(6, 'month')), to(today)],
    YESTERDAY: [from(today.subtract(1, 'day')), to(today.subtract(1, 'day'))],
    TODAY: [from(today), to(today)],
    CURRENT_WEEK: [from(today.startOf('week')), to(today.endOf('week'))],
    CURRENT_MONTH: [from(today.startOf('month')), to(today.endOf('month'))],
    FUTURE: [from(today), undefined],
  };
  return ranges[key];
}
