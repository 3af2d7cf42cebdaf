import { registerFieldViews } from '@/eav/forms';
import { ActionsCompositionComponent } from './ActionsCompositionComponent';
import { CollapsedCompositionComponent } from './CollapsedCompositionComponent';
import { CompositionInformationContainerComponent } from './CompositionInformationContainerComponent';
import { ExpandWithBottomSheetStaticTextComponent } from './ExpandWithBottomSheetStaticTextComponent';
import { RelationFieldComponent } from './RelationFieldComponent';
import { UsersCompositionCustomFormComponent } from './UsersCompositionCustomFormComponent';

const views = {
  ActionsCompositionComponent,
  CollapsedCompositionComponent,
  CompositionInformationContainerComponent,
  ExpandWithBottomSheetStaticTextComponent,
  RelationFieldComponent,
  UsersCompositionCustomFormComponent,
};
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
