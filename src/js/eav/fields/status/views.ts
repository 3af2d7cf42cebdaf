import { AbstractFieldStatusFormController, registerFieldViews } from '@/eav/forms';
import { HorizontalStatusComponent } from './HorizontalStatusComponent';

const views = { HorizontalStatusComponent };
registerFieldViews(views, AbstractFieldStatusFormController);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
