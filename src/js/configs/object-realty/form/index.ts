export { DefaultObjectRealtyStore } from './DefaultObjectRealtyStore';
export { ObjectRealtyCardStore } from './ObjectRealtyCardStore';
