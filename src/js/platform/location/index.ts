export { deviceLocation } from './location';
