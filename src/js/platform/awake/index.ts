export { keepAwake } from './keepAwake';
