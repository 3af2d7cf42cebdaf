export { CardDetailPhotoCarousel } from './CardDetailPhotoCarousel';
export { photosOfField } from './sections';
