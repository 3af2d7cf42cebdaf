export { drawsFlags } from './flags';
