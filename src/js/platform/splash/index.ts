export { holdSplash } from './splash';
