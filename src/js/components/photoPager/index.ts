export { PhotoPager } from './PhotoPager';
export { PhotoPlaceholder } from './PhotoPlaceholder';
