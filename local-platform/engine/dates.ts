export const MINUTE = 60_000;
const QUARTER = 15 * MINUTE;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The zone of the platform itself; users may live in others. */
export const PLATFORM_ZONE = 'Europe/Moscow';

const formats = new Map<string, Intl.DateTimeFormat>();

/** How far the zone is ahead of UTC at this moment, in milliseconds. */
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

/** The platform writes its dates with this offset, whatever the zone had at that time. */
const WRITTEN = 3 * HOUR;

const dayOf = (at: number) => Math.floor((at + WRITTEN) / DAY) * DAY - WRITTEN;

/**
 * People work from nine to seven: moves a sample's moment into these hours of its day. The order of moments stays. Of
 * today only night and evening move: what lies ahead stays ahead.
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
 * What a sample plans for a whole day, counted from the platform's start: from its first working hour (0) to the last
 * (1). Of today the working hours that are left.
 */
export const plannedMoment = (days: number, part: number, started: Date) => {
  const now = started.getTime();
  const begin = dayOf(now + days * DAY);
  const [morning, evening] = [begin + 9 * HOUR, begin + 19 * HOUR];
  const [from, until] = days ? [morning, evening] : [Math.max(now, morning), Math.max(evening, now + HOUR)];
  const at = Math.ceil((from + part * (until - from)) / QUARTER) * QUARTER;
  return Math.min(at, begin + DAY - QUARTER);
};

/** The moment of a sample's date, which counts days from the platform's start. */
export const sampleMoment = (days: number, started: Date) =>
  atWork(started.getTime() + Math.round(days * DAY), started.getTime());

/** A date as the platform writes it everywhere but in statuses. */
export const platformDate = (at: number) => ({
  date: `${new Date(at + WRITTEN).toISOString().slice(0, 19)}+03:00`,
  timezone: PLATFORM_ZONE,
  timezone_type: 3,
});

const ISO = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?(Z|[+-]\d\d:?\d\d)$/;

/** The moment that a sent text names, or null when it is no date-time with its offset. */
export const readDate = (text: unknown) => {
  if (typeof text !== 'string' || !ISO.test(text)) return null;
  const at = Date.parse(text);
  // 31 February is no day, though it parses in some engines.
  const day = Number(text.slice(8, 10));
  const last = new Date(Date.UTC(Number(text.slice(0, 4)), Number(text.slice(5, 7)), 0)).getUTCDate();
  return Number.isNaN(at) || day > last ? null : at;
};

export const startOfDay = (at: number, zone: string) => {
  const shown = at + offset(at, zone);
  const midnight = shown - (((shown % DAY) + DAY) % DAY);
  return midnight - offset(midnight, zone);
};

/** The first moment of the month this many months from the one that it is in the zone. */
export const startOfMonth = (now: number, by: number, zone: string) => {
  const shown = new Date(now + offset(now, zone));
  const midnight = Date.UTC(shown.getUTCFullYear(), shown.getUTCMonth() + by);
  return midnight - offset(midnight, zone);
};

/**
 * "-1dr" is yesterday, "+2wr" the day in two weeks, "+1yr" the day in a year, "+0mr" this whole month. Gives the first
 * and the last moment, or null for other texts.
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
