import { AbstractFieldTextFormController, registerFieldViews } from '@/eav/forms';
import { FormTextComponent } from './FormTextComponent';
import { StandardTextComponent } from './StandardTextComponent';
import { StepListCompositionCustomFormComopnent } from './StepListCompositionCustomFormComopnent';

const views = { StandardTextComponent, FormTextComponent };
const groups = { StepListCompositionCustomFormComopnent };
registerFieldViews(views, AbstractFieldTextFormController);
registerFieldViews(groups);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof (typeof views & typeof groups), true> {}
}
