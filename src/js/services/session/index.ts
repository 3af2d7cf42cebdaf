export { createSignOut } from './createSignOut';
export { onSignOut, stepsAt } from './steps';
