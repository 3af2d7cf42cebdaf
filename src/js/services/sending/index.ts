export { fromNowOn, sinceNow } from './fromNowOn';
export { isSameText } from './isSameText';
export { findSent, inTime, mayHaveArrived, orNothing, PATIENCE, type Sending, sendOnce } from './sendOnce';
