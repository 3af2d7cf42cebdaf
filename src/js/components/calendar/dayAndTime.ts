import { type Dayjs, dayjs, STANDARD_DATE_FORMAT } from '@/utils/dates';
import { zonedPoint } from '@/utils/time';

/** The length of a whole time, "HH:mm". */
export const TIME_LENGTH = 5;

/** -1 if `left` is earlier, 1 if it is later, else 0. An invalid date also gives 0. */
export const compareAsc = (left: Date, right: Date): number =>
  Math.sign(left.getTime() - right.getTime()) || 0;

/**
 * The time of a day for which none was typed: the first moment that belongs to the day both on the phone and
 * in the user's zone. If the phone is further east, its midnight is still the day before in that zone.
 */
export function firstMomentOf(day: Date, zone: string): Dayjs {
  const midnight = dayjs(day).startOf('day');
  const inUserZone = zonedPoint(midnight.format(STANDARD_DATE_FORMAT), 0, zone);
  return dayjs(Math.max(midnight.valueOf(), inUserZone.valueOf()));
}

/** Reads a typed time: nothing unless hours and minutes are there, and parts out of range are clamped. */
export function readTime(text: string): { hours: number; minutes: number } | undefined {
  const [, hours, minutes] = /^(\d+):(\d+)$/.exec(text) ?? [];
  if (!hours || !minutes) return undefined;
  return { hours: Math.min(Number(hours), 23), minutes: Math.min(Number(minutes), 59) };
}

/** The same day at the typed time, on the phone's clock. */
export function atTime(day: Date, text: string): Dayjs | undefined {
  const time = readTime(text);
  return time && dayjs(day).startOf('day').hour(time.hours).minute(time.minutes);
}

/** Moves the time of day to another day: the typed time if it is complete, else the previous one. */
export function keepingTime(day: Date, typed: string, held: Date | undefined): Dayjs | undefined {
  if (typed.length === TIME_LENGTH) return atTime(day, typed);
  return held && atTime(day, dayjs(held).format('HH:mm'));
}
