export { ObjectRealtyBlockFieldsStore } from './ObjectRealtyBlockFieldsStore';
export { ObjectRealtyCreationConfig } from './ObjectRealtyCreationConfig';
