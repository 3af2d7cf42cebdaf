export type { AddressItem, GeocodedAddress, PlaceItem } from './addressItems';
export { convertInitDataToSectionsFilterFormController } from './convertInitDataToSectionsFilterFormController';
export { FilterBlocksOfFilterFieldsStore, type FilterStoreOptions } from './FilterBlocksOfFilterFieldsStore';
export { type RelationFilterRecord, registerFilterFields } from './fieldKinds';
export { getEntityForCreate } from './getEntityForCreate';
export type { SavedFilter } from './savedFilter';
