import { action, computed, makeObservable, observable } from 'mobx';
import { dayjs } from '@/utils/dates';
import type { TimeStore } from '@/utils/time';

export interface CalendarLocale {
  /** 0 is Sunday. */
  weekStartsOn?: number;
}

/** Days at the phone's midnight; those of the neighbouring months are left empty. */
export type MonthWeeks = (Date | undefined)[][];

const WEEK = [0, 1, 2, 3, 4, 5, 6];

/** The months of a calendar, counted in pages from the one in which it was opened. */
export class CalendarModel {
  initialMonth: number;
  initialYear: number;
  currentPage = 0;
  maxDate: Date | undefined;
  selectedDateTimeStore: readonly TimeStore[] = [];
  readonly locale: CalendarLocale = { weekStartsOn: dayjs().startOf('week').day() };

  constructor(maxDate?: Date) {
    const now = new Date();
    this.initialMonth = now.getMonth();
    this.initialYear = now.getFullYear();
    this.maxDate = maxDate;
    makeObservable(this, {
      initialMonth: observable,
      initialYear: observable,
      currentPage: observable,
      maxDate: observable.ref,
      selectedDateTimeStore: observable.ref,
      currentPageMonthAndYear: computed,
      setCurrentPage: action,
      setSelectedDateTimeStore: action,
    });
  }

  get currentPageMonthAndYear(): [month: number, year: number] {
    return this.getNewMonthAndYearByIncrement(this.currentPage);
  }

  get weekDays(): string[] {
    const { weekStartsOn = 0 } = this.locale;
    return WEEK.map((column) =>
      dayjs()
        .day(weekStartsOn + column)
        .format('dd'),
    );
  }

  /** `month` may be below 0 or above 11: the year then changes. */
  getMonthWeeks(month: number, year: number, { weekStartsOn = 0 } = this.locale): MonthWeeks {
    const length = new Date(year, month + 1, 0).getDate();
    const offset = (new Date(year, month, 1).getDay() - weekStartsOn + 7) % 7;
    return Array.from({ length: Math.ceil((offset + length) / 7) }, (_, row) =>
      WEEK.map((column) => {
        const day = row * 7 + column - offset + 1;
        return day >= 1 && day <= length ? new Date(year, month, day) : undefined;
      }),
    );
  }

  getNewMonthAndYearByIncrement(count: number): [month: number, year: number] {
    const first = new Date(this.initialYear, this.initialMonth + count, 1);
    return [first.getMonth(), first.getFullYear()];
  }

  pageOf(date: Date): number {
    return (date.getFullYear() - this.initialYear) * 12 + date.getMonth() - this.initialMonth;
  }

  monthName(month: number): string {
    return dayjs(new Date(2000, month, 1)).format('MMMM');
  }

  isDisabledDate(date: Date): boolean {
    return dayjs().subtract(1, 'day').isAfter(date) || (this.maxDate !== undefined && date > this.maxDate);
  }

  setCurrentPage(index: number) {
    this.currentPage = index;
  }

  setSelectedDateTimeStore(list: readonly TimeStore[]) {
    this.selectedDateTimeStore = list;
  }
}
