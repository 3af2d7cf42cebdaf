import { AbstractFieldImageFormController, registerFieldViews } from '@/eav/forms';
import { FormImageComponent } from './FormImageComponent';
import { SingleImageFieldComponent } from './SingleImageFieldComponent';
import { StandardImageFieldComponent } from './StandardImageFieldComponent';

const views = { StandardImageFieldComponent, FormImageComponent, SingleImageFieldComponent };
registerFieldViews(views, AbstractFieldImageFormController);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
