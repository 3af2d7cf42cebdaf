export { AbstractCustomObjectRealtyAddInfoBanner } from './AbstractCustomObjectRealtyAddInfoBanner';
