export { PotentialWidget } from './PotentialWidget';
