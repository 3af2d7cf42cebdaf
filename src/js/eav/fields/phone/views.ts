import { AbstractFieldPhoneFormController, registerFieldViews } from '@/eav/forms';
import { ChipFilterFieldPhoneComponent } from './ChipFilterFieldPhoneComponent';
import { FormPhoneComponent } from './FormPhoneComponent';
import { StandardPhoneComponent } from './StandardPhoneComponent';

const views = { StandardPhoneComponent, FormPhoneComponent };
const chips = { ChipFilterFieldPhoneComponent };
registerFieldViews(views, AbstractFieldPhoneFormController);
registerFieldViews(chips);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof (typeof views & typeof chips), true> {}
}
