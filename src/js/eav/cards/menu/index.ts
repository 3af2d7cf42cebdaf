export { AbstractModelPageTab, type ModelPageTab } from './AbstractModelPageTab';
export { CardMenu, CardMenuItem } from './CardMenu';
export { CardMenuItemModel, type MenuItem } from './CardMenuItemModel';
export { CardMenuModel } from './CardMenuModel';
export { Counter } from './Counter';
export { type CardSections, cardSections, type RelatedRecords, registerCardSections } from './sections';
export {
  detailTabKeys,
  EavPageModelDetailWrapperTabs,
  ETabs,
  getChipsPropByKeys,
  type TabChip,
} from './tabs';
