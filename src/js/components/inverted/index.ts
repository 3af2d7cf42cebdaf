export { Inverted } from './Inverted';
