import dayjs, { type Dayjs } from 'dayjs';
import russian from 'dayjs/locale/ru';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';
import weekOfYear from 'dayjs/plugin/weekOfYear';
import { leftPadZero } from './numbers';

for (const plugin of [utc, localizedFormat, weekOfYear, advancedFormat]) dayjs.extend(plugin);

export type { Dayjs };
/** The date facility with all that the app uses of it; import it from here. */
export { dayjs };

export const MomentFormats = {
  DATE: 'DD MMMM YYYY',
  TIME: 'HH:mm',
  DATETIME: 'DD.MM.YYYY HH:mm',
  DATE_DOTS: 'DD.MM.YYYY',
  DATETIME_WITH_TEXT_MONTH: 'D MMMM YYYY',
  BEAUTIFUL_DATETIME: 'dd. DD MMMM YYYY, HH:mm',
  ISO: 'YYYY-MM-DDTHH:mm:ssZ',
  BEAUTIFUL_DATETIME_START_AT: 'DD MMMM в HH:mm',
  WEEK_CHAT: 'D.MM HH:mm',
  DEFAULT: 'YYYY-MM-DD',
  CHART: 'MMM',
  CHART_DATE: 'DD MMM',
  CHART_WEEK: 'wo',
  CHART_MONTHLY: 'MMM YY',
  TEXT_DATE_WITH_TIME: 'dddd, HH:mm',
  'ddd HH:mm': 'ddd HH:mm',
  LT: 'LT',
  'Etc/GMT': '[GMT]ZZ',
} as const;

export type MomentFormat = keyof typeof MomentFormats;

export const STANDARD_DATE_FORMAT = 'YYYY-MM-DD';

const locales = {
  ru: {
    ...russian,
    // The library looks names up in lower case when it derives one date from another.
    name: 'ru_ru',
    // The library's own short names ("птн") and bare ordinals are not what people here write.
    weekdaysShort: russian.weekdaysMin,
    ordinal: (n: number, unit?: string) => (unit === 'W' ? `${n}-я` : `${n}-е`),
    invalidDate: 'Invalid date',
  },
};

export const GlobalTimeService = {
  /** The zone in which dates are shown where the user names none: three hours ahead of UTC, without summer time. */
  defaultTimezone: 'Etc/GMT-3',
  localeTime(language: keyof typeof locales) {
    dayjs.locale(locales[language] as unknown as ILocale);
  },
};

// Dates are Russian also where no start-up code runs, as in unit tests.
GlobalTimeService.localeTime('ru');

export interface LaravelDateRecord {
  date: string;
  timezone: string;
  timezone_type?: number;
}

/** A point in time as the platform sends it. Its texts are in the device's own zone. */
export class LaravelDate implements LaravelDateRecord {
  readonly date: string;
  readonly timezone: string;
  readonly timezone_type?: number;
  readonly momentDate: Dayjs;

  constructor({ date, timezone, timezone_type }: LaravelDateRecord) {
    this.date = date;
    this.timezone = timezone;
    this.timezone_type = timezone_type;
    this.momentDate = dayjs(date);
  }

  static fromLaravelDatetime(date: string) {
    return new LaravelDate({ date, timezone: '' });
  }

  toMoment() {
    return dayjs(this.date);
  }

  toDate() {
    return this.momentDate.toDate();
  }

  clone() {
    return new LaravelDate(this);
  }

  format(format: MomentFormat) {
    return this.formatText(MomentFormats[format]);
  }

  formatText(pattern: string) {
    return this.momentDate.format(pattern);
  }
}

/** Gives a date-time back the plus sign of its offset, which a query string turns into a space. */
export const dateFixTimezone = (text: string) => text.replace(' ', '+');

export const dateGetTime = (date: Date) =>
  `${leftPadZero(date.getHours())}:${leftPadZero(date.getMinutes())}`;

export const _dateGetTime = (date: Dayjs) => `${leftPadZero(date.hour())}:${leftPadZero(date.minute())}`;

/** The 42 days of a calendar page: six weeks from the Monday on or before the month's first day. */
export function momentGenerateMonth(day: Dayjs): Dayjs[] {
  const first = day.startOf('month');
  const monday = first.subtract((first.day() + 6) % 7, 'day');
  return Array.from({ length: 42 }, (_, index) => monday.add(index, 'day'));
}
