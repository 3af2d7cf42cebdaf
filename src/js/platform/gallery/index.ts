export { gallery } from './gallery';
export { ACCESS_DENIED, type LibraryPhoto, type PhotoPage, type PhotoQuery } from './types';
