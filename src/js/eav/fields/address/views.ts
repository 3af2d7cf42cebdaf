/*
 * Registers the address components as views for address controllers, as a side effect of importing
 * this module.
 */
import { AbstractFieldAddressFormController, registerFieldViews } from '@/eav/forms';
import { FormAddressComponent } from './FormAddressComponent';
import { StandardAddressComponent } from './StandardAddressComponent';
import { StepAddressComponent } from './StepAddressComponent';

const views = { StandardAddressComponent, FormAddressComponent, StepAddressComponent };
registerFieldViews(views, AbstractFieldAddressFormController);

/**
 * The names are derived from `views`, so a component added there also becomes a known name in
 * `FieldViews`.
 */
declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
