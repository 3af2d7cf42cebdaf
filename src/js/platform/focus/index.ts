export { FocusView } from './FocusView';
