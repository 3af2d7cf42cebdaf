export { RelationChips } from './RelationChips';
export { RelationListItemCell } from './RelationListItemCell';
export {
  getRenderFucntionForModalize,
  renderModalizeSelectedItems,
  renderRelationModalizeItem,
} from './renderers';
export {
  convertFilterRelationSectionToFormSectionProps,
  convertRelationSectionToFormSectionProps,
} from './sections';
