export { type PagerPhoto, PhotoPager } from './PhotoPager';
export { PhotoPlaceholder } from './PhotoPlaceholder';
