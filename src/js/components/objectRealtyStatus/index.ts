export { ObjectRealtyStatus } from './ObjectRealtyStatus';
