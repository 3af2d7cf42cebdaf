export { asyncStore } from './AsyncStore';
