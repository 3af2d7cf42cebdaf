import { registerFieldViews } from '@/eav/forms';
import { HtmlTextComponent } from './HtmlTextComponent';

const views = { HtmlTextComponent };
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
