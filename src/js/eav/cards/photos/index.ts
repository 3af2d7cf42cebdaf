export { CardDetailPhotoCarousel } from './CardDetailPhotoCarousel';
export { NoImagePlaceholderComponent } from './NoImagePlaceholderComponent';
export { photosOfField } from './sections';
