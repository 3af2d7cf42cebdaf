export {
  FlatlistBlockForFieldsComponent,
  MultipleBlockForFieldsComponent,
  StepSingleBlockForFieldsComponent,
} from './blocks/blockViews';
export { makeStep, singleSteps } from './blocks/makeStep';
export { kindPicker } from './choices/AbstractCustomItemPickerFormController';
export { OptionBox } from './choices/OptionBox';
export { selectFirstItem } from './choices/presets';
export {
  AbstractFieldFileFormController,
  type StepFileItem,
  UPLOAD_FILES,
} from './files/AbstractFieldFileFormController';
