import {
  AbstractFieldDateFormController,
  AbstractFieldDateWithTextValue,
  registerFieldViews,
} from '@/eav/forms';
import { FormDateComponent } from './FormDateComponent';
import { StandardDateComponent } from './StandardDateComponent';
import { StandardFieldDateWithTextComponent } from './StandardFieldDateWithTextComponent';

const views = { StandardDateComponent, FormDateComponent };
const withText = { StandardFieldDateWithTextComponent };
registerFieldViews(views, AbstractFieldDateFormController);
registerFieldViews(withText, AbstractFieldDateWithTextValue);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof (typeof views & typeof withText), true> {}
}
