export { type DiffTypeOfToday, TimeStore } from './TimeStore';
export type { TimeRange } from './types';
export { zonedPoint } from './zonedPoint';
