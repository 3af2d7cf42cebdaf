import { MomentFormats } from '@/utils/dates';
import type { TimeStore } from '@/utils/time';
import { TEXT_INPUT_MASKS } from './masks';
import { withHour } from './maskText';
import { PointInputModel } from './PointInputModel';

/** The time of day of a point in time. */
export class TimeInputModel extends PointInputModel {
  constructor({ timeStore }: { timeStore: TimeStore }) {
    super(timeStore, TEXT_INPUT_MASKS.TIME, MomentFormats.TIME, {
      keyboardType: 'number-pad',
      'aria-label': 'Время',
    });
  }

  protected override inOrder(text: string): string {
    return withHour(text);
  }

  protected write(typed: string) {
    if (!typed) return;
    // If the input is left with "245", the time is 2:45.
    const digits = typed.replace(/^2[4-9]\d$/, '0$&');
    const hours = Math.min(Number(digits.slice(0, 2)), 23);
    const minutes = Math.min(Number(digits.slice(2)), 59);
    // A winter day, on which no daylight-saving change skips an hour.
    this.timeStore.onNewTime(new Date(2000, 0, 1, hours, minutes));
  }
}
