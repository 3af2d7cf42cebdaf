import { registerFieldViews } from '@/eav/forms';
import { FormTextComponent } from './FormTextComponent';
import { StandardTextComponent } from './StandardTextComponent';
import { StepListCompositionCustomFormComopnent } from './StepListCompositionCustomFormComopnent';

const views = { StandardTextComponent, FormTextComponent, StepListCompositionCustomFormComopnent };
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
