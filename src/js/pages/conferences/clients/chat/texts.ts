import { type Dayjs, MomentFormats } from '@/utils/dates';
import { inZone } from '@/utils/zones';

/** Starting with Sunday: a day of the present week, and the same day of the last one. */
const WEEKDAYS = [
  ['В воскресенье', 'В прошлое воскресенье'],
  ['В понедельник', 'В прошлый понедельник'],
  ['Во вторник', 'В прошлый вторник'],
  ['В среду', 'В прошлую среду'],
  ['В четверг', 'В прошлый четверг'],
  ['В пятницу', 'В прошлую пятницу'],
  ['В субботу', 'В прошлую субботу'],
] as const;

const DAY = 86_400_000;
const dayNumber = (at: Dayjs) => Date.UTC(at.year(), at.month(), at.date()) / DAY;

/** "Вчера, в 9:05". After a week only the date. */
export function calendarText(date: string | undefined, zone: string, now = Date.now()) {
  const at = inZone(date ?? '', zone);
  if (!at.isValid()) return '';
  const today = inZone(now, zone);
  const daysAgo = dayNumber(today) - dayNumber(at);
  if (daysAgo < 0 || daysAgo > 6) return at.format(MomentFormats.DATE_DOTS);
  const sinceMonday = (today.day() + 6) % 7;
  const day = ['Сегодня', 'Вчера'][daysAgo] ?? WEEKDAYS[at.day()]![daysAgo > sinceMonday ? 1 : 0];
  return `${day}, в ${at.format(MomentFormats.LT)}`;
}

/** The host of a web address; nothing for any other text. */
export const hostOf = (url: string | null | undefined) =>
  /^https?:\/\/(?:[^/?#]*@)?([^\s/?#:]+)/i.exec(url ?? '')?.[1]?.toLowerCase();
