import { registerFieldViews } from '@/eav/forms';
import { ChipFilterFieldPhoneComponent } from './ChipFilterFieldPhoneComponent';
import { FormPhoneComponent } from './FormPhoneComponent';
import { StandardPhoneComponent } from './StandardPhoneComponent';

const views = { StandardPhoneComponent, FormPhoneComponent, ChipFilterFieldPhoneComponent };
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
