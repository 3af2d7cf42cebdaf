export { AbstractFilterFieldCategoryFormController } from './AbstractFilterFieldCategoryFormController';
export { AbstractFilterFieldStatusFormController } from './AbstractFilterFieldStatusFormController';
export { ChoiceFilterController, titledItems } from './ChoiceFilterController';
