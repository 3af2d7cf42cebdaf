export { type DayAndTime, DayAndTimePicker } from './DayAndTimePicker';
export { TIME_LENGTH } from './dayAndTime';
