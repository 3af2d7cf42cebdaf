export { EObjectRealtyBlockName, objectRealtyBlockNameInfo } from './blockNames';
export { getBlocks, type RealtyBlocks, realtyKinds, realtyTemplateKey } from './blockTables';
export { ObjectRealtyCardDetailConfig } from './ObjectRealtyCardDetailConfig';
export { ObjectRealtyDefaultFields } from './ObjectRealtyDefaultFields';
export { ObjectRealtyGeneralFields } from './ObjectRealtyGeneralFields';
