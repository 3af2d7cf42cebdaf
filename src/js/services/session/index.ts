export { createSignOut, type SignOutSteps } from './createSignOut';
export { onSignOut, stepsAt } from './steps';
