export { getPositionFromRelationItem } from '@/utils/positionTitle';
export {
  AutoCompleteFilterRelationItemModel,
  type AutocompleteHit,
  OptionFilterRelationItemModel,
  RelationshipRelationItemModel,
  relationFilterItemFromJSON,
  relationItemFromJSON,
  SpecialRelationItemModel,
} from './items';
export {
  checkRelationItemIsPerson,
  getAvatarForRelationItem,
  getFieldFromRelationItem,
  getPhoneFromRelationItem,
  getPhoneFromText,
  isSpecialItem,
  TUsersAliasesMap,
} from './people';
export {
  type PopularItemProps,
  type PopularRecord,
  PopularRelationFieldService,
  PopularRelationItemModel,
  PopularRelationItemService,
  PopularRelationNl,
  type PopularSection,
} from './popular';
export {
  ERelationItemType,
  type RelationFieldOptions,
  RelationItemModel,
  type RelationItemProps,
  type RelationReference,
} from './RelationItemModel';
export {
  AbstractRelationItemsNetworkService,
  FilterRelationItemsNetworkService,
  type FoundSection,
  RelationItemsNetworkService,
} from './search';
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
