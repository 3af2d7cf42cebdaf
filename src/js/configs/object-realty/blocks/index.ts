export { EObjectRealtyBlockName, objectRealtyBlockNameInfo } from './blockNames';
export { ObjectRealtyCardDetailConfig } from './ObjectRealtyCardDetailConfig';
export { ObjectRealtyDefaultFields } from './ObjectRealtyDefaultFields';
export { ObjectRealtyGeneralFields } from './ObjectRealtyGeneralFields';
