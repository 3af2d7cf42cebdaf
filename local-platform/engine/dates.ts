export const MINUTE = 60_000;
const QUARTER = 15 * MINUTE;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The zone of the platform itself; users may live in others. */
export const PLATFORM_ZONE = 'Europe/Moscow';

const formats = new Map<string, Intl.DateTimeFormat>();

/** The zone's offset from UTC at this moment, in milliseconds. */
const offset = (at: number, zone: string) => {
  let format = formats.get(zone);
  if (!format) {
    format = new Intl.DateTimeFormat('en-US', {
      timeZone: zone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
    });
    formats.set(zone, format);
  }
  const part = Object.fromEntries(format.formatToParts(at).map(({ type, value }) => [type, Number(value)]));
  const shown = Date.UTC(part.year!, part.month! - 1, part.day!, part.hour!, part.minute!);
  return shown - Math.floor(at / MINUTE) * MINUTE;
};

/** The offset of the platform's dates, whatever the zone's real offset was at that time. */
const WRITTEN = 3 * HOUR;

const dayOf = (at: number) => Math.floor((at + WRITTEN) / DAY) * DAY - WRITTEN;

/**
 * Moves a sample's time into the working hours of its day, from nine to seven. The order of times stays.
 * Today only past times before nine are moved, to the evening before, and future ones after seven, which
 * stay in the future.
 */
export const atWork = (at: number, now: number) => {
  const begin = dayOf(at);
  if (begin === dayOf(now)) {
    if (at > now) return Math.min(at, Math.max(now + HOUR, begin + 19 * HOUR));
    return at < begin + 9 * HOUR ? begin - 5 * HOUR + Math.floor((at - begin) / 9) : at;
  }
  return begin + 9 * HOUR + Math.floor(((at - begin) * 10) / 24 / MINUTE) * MINUTE;
};

/**
 * The time of something planned for the day that is `days` after the platform's start. `part` lies between
 * the first working hour (0) and the last (1). For today only the remaining hours count.
 */
export const plannedMoment = (days: number, part: number, started: Date) => {
  const now = started.getTime();
  const begin = dayOf(now + days * DAY);
  const [morning, evening] = [begin + 9 * HOUR, begin + 19 * HOUR];
  const [from, until] = days ? [morning, evening] : [Math.max(now, morning), Math.max(evening, now + HOUR)];
  const at = Math.ceil((from + part * (until - from)) / QUARTER) * QUARTER;
  return Math.min(at, begin + DAY - QUARTER);
};

/** The time of a date in the samples, which is given in days from the platform's start. */
export const sampleMoment = (days: number, started: Date) =>
  atWork(started.getTime() + Math.round(days * DAY), started.getTime());

/** The format of the platform's dates, except for those in statuses. */
export const platformDate = (at: number) => ({
  date: `${new Date(at + WRITTEN).toISOString().slice(0, 19)}+03:00`,
  timezone: PLATFORM_ZONE,
  timezone_type: 3,
});

const ISO = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?(Z|[+-]\d\d:?\d\d)$/;

/** The time of a sent date. Null for a text that is no date-time with an offset. */
export const readDate = (text: unknown) => {
  if (typeof text !== 'string' || !ISO.test(text)) return null;
  const at = Date.parse(text);
  // Some engines accept 31 February, which does not exist.
  const day = Number(text.slice(8, 10));
  const last = new Date(Date.UTC(Number(text.slice(0, 4)), Number(text.slice(5, 7)), 0)).getUTCDate();
  return Number.isNaN(at) || day > last ? null : at;
};

export const startOfDay = (at: number, zone: string) => {
  const shown = at + offset(at, zone);
  const midnight = shown - (((shown % DAY) + DAY) % DAY);
  return midnight - offset(midnight, zone);
};

/** The start of a month in this zone, `by` months after the present one. */
export const startOfMonth = (now: number, by: number, zone: string) => {
  const shown = new Date(now + offset(now, zone));
  const midnight = Date.UTC(shown.getUTCFullYear(), shown.getUTCMonth() + by);
  return midnight - offset(midnight, zone);
};

/**
 * The first and the last moment of a relative date: "-1dr" is yesterday, "+2wr" the day in two weeks, "+1yr"
 * the day in a year, "+0mr" this whole month. Null for other texts.
 */
export const relativeSpan = (code: unknown, now: number, zone: string) => {
  const [, count, unit] = (typeof code === 'string' && /^([+-]?\d+)([dwmy])r$/.exec(code)) || [];
  if (!count) return null;
  const by = Number(count);
  if (unit === 'm') return { first: startOfMonth(now, by, zone), last: startOfMonth(now, by + 1, zone) - 1 };
  const day = new Date(startOfDay(now, zone) + DAY / 2);
  if (unit === 'd') day.setUTCDate(day.getUTCDate() + by);
  if (unit === 'w') day.setUTCDate(day.getUTCDate() + by * 7);
  if (unit === 'y') day.setUTCFullYear(day.getUTCFullYear() + by);
  const first = startOfDay(day.getTime(), zone);
  return { first, last: first + DAY - 1 };
};
