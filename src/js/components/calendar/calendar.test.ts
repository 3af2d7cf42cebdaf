/** @jest-environment node */
import { dayjs } from '@/utils/dates';
import { inZone } from '@/utils/zones';
import { CalendarModel } from './CalendarModel';
import { atTime, firstMomentOf, keepingTime } from './dayAndTime';

afterEach(() => jest.useRealTimers());

test.each([
  { case: 'a February that begins on Monday', year: 2027, month: 1, blanks: 0, rows: 4 },
  { case: '31 days from a Sunday', year: 2026, month: 2, blanks: 6, rows: 6 },
  { case: 'the month before January', year: 2027, month: -1, blanks: 1, rows: 5 },
])('the weeks of $case', ({ year, month, blanks, rows }) => {
  const weeks = new CalendarModel().getMonthWeeks(month, year);
  expect([weeks[0]!.findIndex(Boolean), weeks.length]).toEqual([blanks, rows]);
});

test('pages cross the years, and only days from today to the bound can be pressed', () => {
  jest.useFakeTimers({ now: new Date(2025, 0, 10, 15) });
  const calendar = new CalendarModel(new Date(2025, 0, 24, 15));
  expect(calendar.getNewMonthAndYearByIncrement(-1)).toEqual([11, 2024]);
  expect(calendar.weekDays.join()).toBe('пн,вт,ср,чт,пт,сб,вс');
  const disabled = [9, 10, 24, 25].map((day) => calendar.isDisabledDate(new Date(2025, 0, day)));
  expect(disabled).toEqual([true, false, false, true]);
});

test.each(['Etc/GMT+2', 'Etc/GMT-3', 'Etc/GMT-12'])('a day is the same on the phone and in %s', (zone) => {
  const start = firstMomentOf(new Date(2025, 2, 15), zone);
  expect([start.date(), inZone(start, zone).date()]).toEqual([15, 15]);
});

const day = new Date(2025, 2, 15);

test.each([
  ['25:70', '23:59'],
  ['12:3', '12:03'],
  ['12:', undefined],
])('the typed time %s is %s', (typed, time) => {
  expect(atTime(day, typed)?.format('HH:mm')).toBe(time);
});

test.each([
  ['14:30', '09:15', '15 14:30'],
  ['14:3', '09:15', '15 09:15'],
  ['', undefined, undefined],
])('another day with "%s" typed and %s held', (typed, held, expected) => {
  const heldDate = held ? dayjs(`2025-03-01 ${held}`).toDate() : undefined;
  expect(keepingTime(day, typed, heldDate)?.format('DD HH:mm')).toBe(expected);
});
