export { ResultComponent } from './ResultComponent';
export { MIN_RESULT_LENGTH } from './TextAreaWithCounter';
