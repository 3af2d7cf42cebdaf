export { Still } from './Still';
