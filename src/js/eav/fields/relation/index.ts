export { RelationChips } from './RelationChips';
export { RelationListItemCell } from './RelationListItemCell';
export { relationPicker, relationPickerModel, wholeItem } from './relationPicker';
export { getRenderFucntionForModalize, renderRelationModalizeItem } from './renderers';
export {
  convertFilterRelationSectionToFormSectionProps,
  convertRelationSectionToFormSectionProps,
} from './sections';
