import { action, makeObservable, observable } from 'mobx';
import { type Dayjs, GlobalTimeService, MomentFormats } from '@/utils/dates';
import { type TimeRange, TimeStore } from '@/utils/time';
import { ROW_KEY_LENGTH, randomKey } from './randomKey';

const known = (point: Dayjs | null | undefined) => (point?.isValid() ? point : undefined);

/** Two points in time, either of which may be missing, in one zone. */
export class DateTimeRangeStore {
  userTimeZone: string;
  startDateStore: TimeStore;
  endDateStore: TimeStore;

  constructor({ timeRange, userTimeZone }: { timeRange?: TimeRange | null; userTimeZone?: string } = {}) {
    this.userTimeZone = userTimeZone || GlobalTimeService.defaultTimezone;
    this.startDateStore = new TimeStore({ time: known(timeRange?.start), userTimeZone: this.userTimeZone });
    this.endDateStore = new TimeStore({ time: known(timeRange?.end), userTimeZone: this.userTimeZone });
    makeObservable(this, {
      userTimeZone: observable,
      startDateStore: observable.ref,
      endDateStore: observable.ref,
      clear: action,
      setTimeRange: action.bound,
      setUserTimeZone: action,
      setTimeStore: action,
    });
  }

  get timeRange(): TimeRange {
    return { start: this.startDateStore.time, end: this.endDateStore.time };
  }

  clear() {
    this.setTimeRange(undefined);
  }

  setTimeRange(range: TimeRange | null | undefined) {
    this.startDateStore.setTime(range?.start);
    this.endDateStore.setTime(range?.end);
  }

  /** The two points keep the zone they were made in. */
  setUserTimeZone(zone: string) {
    this.userTimeZone = zone;
  }

  setTimeStore(timeStore: TimeStore, which: 'start' | 'end') {
    if (which === 'start') this.startDateStore = timeStore;
    else this.endDateStore = timeStore;
  }
}

/** What is kept of a range to build it again. */
export interface IDateValue {
  timeRange?: TimeRange | null;
  mainUserTimeZone?: string;
}

/** A range as a field's value, with its text and its filter value. */
export class FormDateTimeRangeStore extends DateTimeRangeStore {
  get text(): string | undefined {
    return this.getText();
  }

  get selected(): boolean {
    return !this.startDateStore.isEmpty || !this.endDateStore.isEmpty;
  }

  /** 1 for a range with both ends, else 0. */
  get selectedSize(): number {
    return this.startDateStore.isEmpty || this.endDateStore.isEmpty ? 0 : 1;
  }

  get getIDateValue(): IDateValue {
    return { timeRange: this.timeRange, mainUserTimeZone: this.userTimeZone };
  }

  getText({ format = MomentFormats.DATETIME }: { format?: string } = {}): string | undefined {
    if (!this.selected) return undefined;
    const separator = this.endDateStore.isEmpty ? '' : ' - ';
    return `${this.startDateStore.getText(format)} ${separator} ${this.endDateStore.getText(format, '')}`;
  }

  getFilterValue() {
    const { start, end } = this.timeRange;
    return {
      from: start?.format(MomentFormats.ISO) ?? null,
      to: end?.format(MomentFormats.ISO) ?? null,
      timezone: (start ?? end)?.format(MomentFormats['Etc/GMT']) ?? GlobalTimeService.defaultTimezone,
    };
  }

  getFilterValues() {
    return this.selected ? [this.getFilterValue()] : [];
  }

  clearError() {}

  getClone(): FormDateTimeRangeStore {
    return new FormDateTimeRangeStore(this);
  }
}

/** One row of a date field. */
export class DateValue extends FormDateTimeRangeStore {
  readonly key = randomKey(ROW_KEY_LENGTH);

  constructor({ timeRange, mainUserTimeZone }: IDateValue = {}) {
    super({ timeRange, userTimeZone: mainUserTimeZone });
  }
}
