import { AbstractFieldJsonFormController, registerFieldViews } from '@/eav/forms';
import { StandardJsonComponent } from './StandardJsonComponent';

const views = { StandardJsonComponent };
registerFieldViews(views, AbstractFieldJsonFormController);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
