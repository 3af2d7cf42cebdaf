export { ScrollView } from './scrolling';
export { tapsOf } from './tapsOf';
