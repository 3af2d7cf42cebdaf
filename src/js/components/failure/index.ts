export { FailureHint } from './FailureHint';
export { FailureNote } from './FailureNote';
export { PagesFooter } from './PagesFooter';
