export { TimePeriodName } from './periods';
export { RatingSymbol } from './RatingSymbol';
