import { createContext, useContext } from 'react';
import { TimeStore } from '@/utils/time';
import { CalendarModel } from './CalendarModel';
import { firstMomentOf } from './dayAndTime';

export type SelectionType = 'single' | 'multiple';

const isOn = (day: Date) => (point: TimeStore) => point.timeAsDate?.toDateString() === day.toDateString();

/** Which days of a calendar are chosen. */
export class CalendarChoose {
  readonly calendar: CalendarModel;

  constructor(
    private type: SelectionType = 'multiple',
    maxDate?: Date,
  ) {
    this.calendar = new CalendarModel(maxDate);
  }

  setType(type: SelectionType) {
    this.type = type;
  }

  isSelected(day: Date): boolean {
    return this.calendar.selectedDateTimeStore.some(isOn(day));
  }

  /** Selects a day. Where several can be selected, a second press removes the day again. */
  setSelectedDate(day: Date, userTimeZone: string) {
    const { calendar } = this;
    const point = new TimeStore({ time: firstMomentOf(day, userTimeZone), userTimeZone });
    const others = calendar.selectedDateTimeStore.filter((chosen) => !isOn(day)(chosen));
    if (this.type === 'single') calendar.setSelectedDateTimeStore([point]);
    else calendar.setSelectedDateTimeStore(this.isSelected(day) ? others : [...others, point]);
  }
}

export const CalendarContext = createContext(new CalendarChoose());
export const useCalendarContext = () => useContext(CalendarContext);
