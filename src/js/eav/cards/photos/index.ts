export { CardDetailPhotoCarousel } from './CardDetailPhotoCarousel';
export { NoImagePlaceholderComponent } from './NoImagePlaceholderComponent';
