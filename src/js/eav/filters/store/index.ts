export type { AddressItem, GeocodedAddress, PlaceItem } from './addressItems';
export { FilterBlocksOfFilterFieldsStore, type FilterStoreOptions } from './FilterBlocksOfFilterFieldsStore';
export {
  type FilterChoice,
  type FilterControllerProps,
  type FilterFieldKind,
  type FilterKind,
  type FilterStoreProps,
  type RelationFilterRecord,
  registerFilterFields,
} from './fieldKinds';
export { getEntityForCreate } from './getEntityForCreate';
