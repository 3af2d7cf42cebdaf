export { createSignOut } from './createSignOut';
export { forgetTyped, onSignOut, stepsAt } from './steps';
