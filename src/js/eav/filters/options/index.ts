export { AbstractFilterFieldCategoryFormController } from './AbstractFilterFieldCategoryFormController';
export { AbstractFilterFieldStatusFormController } from './AbstractFilterFieldStatusFormController';
export { ChoiceFilterController, statusValue } from './ChoiceFilterController';
