export { Inverted, invertedList } from './Inverted';
