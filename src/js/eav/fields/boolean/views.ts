/*
 * Registers the boolean field components, and the group that a boolean field opens, as views when
 * this module is imported.
 */
import { AbstractFieldBooleanFormController, registerFieldViews } from '@/eav/forms';
import { ExpandedBooleanCompositionCustomFormComponent } from './ExpandedBooleanCompositionCustomFormComponent';
import { FormBooleanComponent } from './FormBooleanComponent';
import { FormModalizeBooleanComponent } from './FormModalizeBooleanComponent';
import { ModalizeBooleanComponent } from './ModalizeBooleanComponent';
import { SwitchBooleanComponent } from './SwitchBooleanComponent';

const views = {
  SwitchBooleanComponent,
  ModalizeBooleanComponent,
  FormBooleanComponent,
  FormModalizeBooleanComponent,
};
/**
 * Kept apart from `views` because this component takes a composition controller and not a boolean
 * one. It is therefore registered without the boolean class.
 */
const groups = { ExpandedBooleanCompositionCustomFormComponent };
registerFieldViews(views, AbstractFieldBooleanFormController);
registerFieldViews(groups);

/**
 * Joins the keys of both objects, so a component added to either is also a known view name.
 */
declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof (typeof views & typeof groups), true> {}
}
