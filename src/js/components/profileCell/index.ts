export { ProfileCell } from './ProfileCell';
