export { createSignOut, type SignOutSteps } from './createSignOut';
