import { type Dayjs, dayjs, STANDARD_DATE_FORMAT } from '@/utils/dates';
import { zonedPoint } from '@/utils/time';
import { inZone } from '@/utils/zones';

/** How the platform writes a day counted from today: "-1dr" is yesterday. */
export enum ERelativeRange {
  daily = 'dr',
  weekly = 'wr',
  monthly = 'mr',
  yearly = 'yr',
}

const units: ReadonlyMap<string, 'day' | 'week' | 'month' | 'year'> = new Map([
  [ERelativeRange.daily, 'day'],
  [ERelativeRange.weekly, 'week'],
  [ERelativeRange.monthly, 'month'],
  [ERelativeRange.yearly, 'year'],
]);

export const getMomentDurationTypeFromRelativeRange = (code: string) => units.get(code) ?? 'day';

export const getRelativeRangeFromGroupByDate = (period: string): ERelativeRange | undefined =>
  (ERelativeRange as Record<string, ERelativeRange>)[period];

/** A date of a field, or a day counted from today in the zone: its first or its last moment. */
export function convertValueFromDateFieldToMoment({
  value,
  position = 'start',
  timezone,
}: {
  value: string | null | undefined;
  position?: 'start' | 'end';
  timezone: string;
}): Dayjs | undefined {
  if (!value) return undefined;
  const code = [...units.keys()].find((known) => value.includes(known));
  if (!code) return dayjs(value);
  const day = dayjs
    .utc(inZone(Date.now(), timezone).format(STANDARD_DATE_FORMAT))
    .add(Number.parseInt(value, 10) || 0, getMomentDurationTypeFromRelativeRange(code))
    .format(STANDARD_DATE_FORMAT);
  return position === 'start'
    ? zonedPoint(day, 0, timezone)
    : zonedPoint(day, 24 * 60, timezone).subtract(1, 'ms');
}
