export { NewsModel } from './NewsModel';
