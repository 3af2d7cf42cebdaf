import { registerFieldViews } from '@/eav/forms';
import { StandartFilterTextComponent } from './StandartFilterTextComponent';
import { WrapSelectableChips } from './WrapSelectableChips';

const views = {
  StandartFilterTextComponent,
  WrapSelectableChipsFilterRelationComponent: WrapSelectableChips,
  WrapSelectableChipsFilterCategoryComponent: WrapSelectableChips,
};
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews extends Record<keyof typeof views, true> {}
}
