import {
  type AbstractFilterFormController,
  type BlockRecord,
  StepBlockForFormsStore,
  type StepBlockView,
} from '@/eav/forms';
import { StepSingleBlockForFieldsComponent } from './blockViews';

type Field = AbstractFilterFormController | undefined;

/** A step of those among the fields that exist. Its key is a mere label: steps are known by their position. */
export const makeStep = (key: string, fields: readonly Field[], component: StepBlockView): BlockRecord => ({
  key,
  blocks: new StepBlockForFormsStore({ key: '0', forms: fields.flatMap((field) => field ?? []), component }),
});

/** One step for each field; a field that the template lacks has none. */
export const singleSteps = (...fields: Field[]): BlockRecord[] =>
  fields.flatMap((field) => (field ? makeStep(field.key, [field], StepSingleBlockForFieldsComponent) : []));
