import { AbstractFieldMoneyFormController, registerFieldViews } from '@/eav/forms';
import { FormMoneyComponent } from './FormMoneyComponent';
import { StandardMoneyComponent } from './StandardMoneyComponent';

const views = { StandardMoneyComponent, FormMoneyComponent };
registerFieldViews(views, AbstractFieldMoneyFormController);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
