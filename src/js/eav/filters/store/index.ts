export type { AddressItem, GeocodedAddress, PlaceItem } from './addressItems';
export {
  convertFilterFieldToFormController,
  type FilterFieldProps,
} from './convertFilterFieldToFormController';
export {
  convertInitDataToSectionsFilterFormController,
  type FilterSections,
} from './convertInitDataToSectionsFilterFormController';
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
export { convertAddressViewStateToGeoLocation } from './savedAddress';
export type { SavedFilter } from './savedFilter';
