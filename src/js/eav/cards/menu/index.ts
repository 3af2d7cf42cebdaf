export { AbstractModelPageTab } from './AbstractModelPageTab';
export { CardMenu } from './CardMenu';
export { CardMenuModel } from './CardMenuModel';
export { type CardSections, cardSections, type RelatedRecords, registerCardSections } from './sections';
export { EavPageModelDetailWrapperTabs, ETabs, getChipsPropByKeys } from './tabs';
