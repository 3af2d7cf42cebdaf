export { getPositionFromRelationItem } from '@/utils/positionTitle';
export { type AutocompleteHit, relationFilterItemFromJSON, relationItemFromJSON } from './items';
export {
  checkRelationItemIsPerson,
  getAvatarForRelationItem,
  getFieldFromRelationItem,
  getPhoneFromRelationItem,
  isSpecialItem,
  TUsersAliasesMap,
} from './people';
export {
  type PopularItemProps,
  type PopularRecord,
  PopularRelationFieldService,
  PopularRelationItemModel,
} from './popular';
export {
  ERelationItemType,
  type RelationFieldOptions,
  RelationItemModel,
  type RelationReference,
} from './RelationItemModel';
export { FilterRelationItemsNetworkService, type FoundSection, RelationItemsNetworkService } from './search';
export {
  ESpecialItemType,
  getDefaultFilterSpecialItems,
  getFilterUserSpecialItems,
  getStatusFilterSpecialItems,
  getUserSpecialItems,
  type SpecialItem,
  SpecialItems,
} from './specialItems';
export { useRelationItemSections } from './useRelationItemSections';
