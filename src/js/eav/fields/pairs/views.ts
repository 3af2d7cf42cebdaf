import { registerFieldViews } from '@/eav/forms';
import { SwitchInputComponent } from './SwitchInputComponent';

const views = { SwitchInputComponent };
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
