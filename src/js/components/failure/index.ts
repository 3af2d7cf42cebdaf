export { FailureHint } from './FailureHint';
