export {
  FlatlistBlockForFieldsComponent,
  MultipleBlockForFieldsComponent,
  StepSingleBlockForFieldsComponent,
} from './blocks/blockViews';
export { makeStep, singleSteps } from './blocks/makeStep';
