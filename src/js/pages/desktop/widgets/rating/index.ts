export { RatingWidget } from './RatingWidget';
