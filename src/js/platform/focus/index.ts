export { FocusView } from './FocusView';
export { keepsFocus } from './keepsFocus';
