export { loadSharedScript } from './sharedScript';
