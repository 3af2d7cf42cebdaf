export { SectionInProgress } from './SectionInProgress';
