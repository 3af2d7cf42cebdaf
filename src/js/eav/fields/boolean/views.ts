import { registerFieldViews } from '@/eav/forms';
import { ExpandedBooleanCompositionCustomFormComponent } from './ExpandedBooleanCompositionCustomFormComponent';
import { FormBooleanComponent } from './FormBooleanComponent';
import { FormModalizeBooleanComponent } from './FormModalizeBooleanComponent';
import { ModalizeBooleanComponent } from './ModalizeBooleanComponent';
import { SwitchBooleanComponent } from './SwitchBooleanComponent';

const views = {
  ExpandedBooleanCompositionCustomFormComponent,
  SwitchBooleanComponent,
  ModalizeBooleanComponent,
  FormBooleanComponent,
  FormModalizeBooleanComponent,
};
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
