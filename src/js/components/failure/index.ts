export { FailureHint } from './FailureHint';
export { PagesFooter } from './PagesFooter';
