export { toObjectRealtyCalls } from './openers';
