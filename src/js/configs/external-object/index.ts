export { EavExternalObjectStatus, EExternalObjectModelFields, externalObjectAlias } from './constants';
export { ExternalObjectModel } from './ExternalObjectModel';
export { toExternalObjectCreationObjectRealtyPage } from './openers';
