export { AsyncStore, asyncStore } from './AsyncStore';
