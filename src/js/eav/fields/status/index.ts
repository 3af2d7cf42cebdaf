export { LinearStatuses } from './LinearStatuses';
