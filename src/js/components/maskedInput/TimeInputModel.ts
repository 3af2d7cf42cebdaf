import { MomentFormats } from '@/utils/dates';
import type { TimeStore } from '@/utils/time';
import { TEXT_INPUT_MASKS } from './masks';
import { PointInputModel } from './PointInputModel';

/** The time of day of a point in time. */
export class TimeInputModel extends PointInputModel {
  constructor({ timeStore }: { timeStore: TimeStore }) {
    super(timeStore, TEXT_INPUT_MASKS.TIME, MomentFormats.TIME, {
      keyboardType: 'number-pad',
      'aria-label': 'Время',
    });
  }

  protected write(typed: string) {
    if (!typed) return;
    // "905" is 9:05: no day has 90 hours.
    const digits = /^(2[4-9]|[3-9]\d)\d$/.test(typed) ? `0${typed}` : typed;
    const hours = Math.min(Number(digits.slice(0, 2)), 23);
    const minutes = Math.min(Number(digits.slice(2)), 59);
    // A winter day, on which no daylight-saving change skips an hour.
    this.timeStore.onNewTime(new Date(2000, 0, 1, hours, minutes));
  }
}
