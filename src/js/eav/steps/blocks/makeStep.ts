import {
  type AbstractFilterFormController,
  type BlockRecord,
  StepBlockForFormsStore,
  type StepBlockView,
} from '@/eav/forms';
import { StepSingleBlockForFieldsComponent } from './blockViews';

type Field = AbstractFilterFormController | undefined;

/** Creates a step from the existing fields. The key is only a label: steps are known by their index. */
export const makeStep = (key: string, fields: readonly Field[], component: StepBlockView): BlockRecord => ({
  key,
  blocks: new StepBlockForFormsStore({ key: '0', forms: fields.flatMap((field) => field ?? []), component }),
});

/** One step for each field. Fields that the template lacks are skipped. */
export const singleSteps = (...fields: Field[]): BlockRecord[] =>
  fields.flatMap((field) => (field ? makeStep(field.key, [field], StepSingleBlockForFieldsComponent) : []));
