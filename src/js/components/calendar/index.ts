export { Calendar } from './Calendar';
export { type DayAndTime, DayAndTimePicker } from './DayAndTimePicker';
export { compareAsc, TIME_LENGTH } from './dayAndTime';
export { DateTextInput, TimeTextInput } from './inputs';
