export { gallery } from './gallery';
export { ACCESS_DENIED, type Gallery, type LibraryPhoto, type PhotoPage } from './types';
