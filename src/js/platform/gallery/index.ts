export { gallery } from './gallery';
export { ACCESS_DENIED, type LibraryPhoto, type PhotoPage } from './types';
