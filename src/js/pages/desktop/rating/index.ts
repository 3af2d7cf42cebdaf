export { type PeriodType, periodTypes, TimePeriodName } from './periods';
export { RatingSymbol } from './RatingSymbol';
