export { DefaultObjectRealtyStore } from './DefaultObjectRealtyStore';
