import { MomentFormats } from '@/utils/dates';
import { type TimeStore, zonedPoint } from '@/utils/time';
import { inZone } from '@/utils/zones';
import { TEXT_INPUT_MASKS } from './masks';
import { PointInputModel } from './PointInputModel';

/** The day of a point in time. */
export class DateInputModel extends PointInputModel {
  constructor({ timeStore }: { timeStore: TimeStore }) {
    super(timeStore, TEXT_INPUT_MASKS.DATE, MomentFormats.DATE_DOTS, {
      keyboardType: 'number-pad',
      'aria-label': 'Дата',
    });
  }

  /** Accepts "2030-12-31", too. */
  protected override inOrder(text: string): string {
    return text.replace(/^\D*(\d{4})\D(\d{1,2})\D(\d{1,2})(?!\d).*/s, '$3.$2.$1');
  }

  /** If only a part is typed, the rest is taken from the earlier value, or else from today. */
  protected write(digits: string) {
    if (!digits) {
      this.timeStore.clear();
      return;
    }
    const { userTimeZone, time } = this.timeStore;
    const from = time ?? inZone(Date.now(), userTimeZone);
    const year =
      { 8: Number(digits.slice(4)), 6: 2000 + Number(digits.slice(4)) }[digits.length] ?? from.year();
    const month = digits.length > 2 ? within(Number(digits.slice(2, 4)), 12) : from.month() + 1;
    const day = within(Number(digits.slice(0, 2)), new Date(Date.UTC(year, month, 0)).getUTCDate());
    const date = new Date(Date.UTC(year, month - 1, day)).toISOString().slice(0, 10);
    this.timeStore.onNewDate(zonedPoint(date, 0, userTimeZone).toDate());
  }
}

const within = (value: number, last: number) => Math.min(Math.max(value, 1), last);
