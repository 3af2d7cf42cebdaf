import { AbstractFieldNumberFormController, registerFieldViews } from '@/eav/forms';
import { FormNumberComponent } from './FormNumberComponent';
import { StandardNumberComponent } from './StandardNumberComponent';

const views = { StandardNumberComponent, FormNumberComponent };
registerFieldViews(views, AbstractFieldNumberFormController);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
