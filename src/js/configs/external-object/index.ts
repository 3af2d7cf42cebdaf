export {
  EavExternalObjectStatus,
  EExternalObjectActions,
  EExternalObjectModelFields,
  externalObjectAlias,
} from './constants';
export { ExternalObjectModel } from './ExternalObjectModel';
export { toExternalObjectCreationObjectRealtyPage } from './openers';
