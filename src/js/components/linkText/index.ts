export { LinkText } from './LinkText';
export type { LinkMatcher } from './matchLinks';
