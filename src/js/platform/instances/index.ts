export { exclusively, startAnew } from './instances';
