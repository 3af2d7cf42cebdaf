import { registerFieldViews } from '@/eav/forms';
import { FormDateComponent } from './FormDateComponent';
import { StandardDateComponent } from './StandardDateComponent';
import { StandardFieldDateWithTextComponent } from './StandardFieldDateWithTextComponent';

const views = { StandardDateComponent, StandardFieldDateWithTextComponent, FormDateComponent };
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
