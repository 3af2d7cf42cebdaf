import { AbstractFieldRelationFormController, registerFieldViews } from '@/eav/forms';
import { FormRelationComponent } from './FormRelationComponent';
import { InlineRelationComponent } from './InlineRelationComponent';
import { StaticRelationComponent } from './StaticRelationComponent';
import { WithActionRelationFieldComponent } from './WithActionRelationFieldComponent';

const views = { InlineRelationComponent, WithActionRelationFieldComponent, FormRelationComponent };
const ofAnyOptions = { StaticRelationComponent };
registerFieldViews(views, AbstractFieldRelationFormController);
registerFieldViews(ofAnyOptions);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof (typeof views & typeof ofAnyOptions), true> {}
}
