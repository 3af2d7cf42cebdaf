export { AbstractModelPageTab, type ModelPageTab } from './AbstractModelPageTab';
export { type CardMenuItem, CardMenuItemModel } from './CardMenuItemModel';
export { CardMenuModel } from './CardMenuModel';
export {
  detailTabKeys,
  EavPageModelDetailWrapperTabs,
  ETabs,
  getChipsPropByKeys,
  type TabChip,
} from './tabs';
