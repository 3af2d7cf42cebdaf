import { registerFieldViews } from '@/eav/forms';
import './kinds';

const views = {};
registerFieldViews(views);

declare module '@/eav/forms/fieldViews' {
  interface FieldViews
    extends Record<
      | 'StandardFilterMarkerComponent'
      | 'StandardFilterAddressComponent'
      | 'TextRelationFilterComponent'
      | 'WrapSelectableChipsFilterStatusComponent'
      | 'StandardFilterDateComponent'
      | 'WrapSelectableChipsFilterBooleanComponent'
      | 'StandartFilterNumberComponent'
      | 'StandardFilterPhoneComponent'
      | 'ChipsCategoryFilterComponent'
      | 'ChipsFilterFieldStatusComponent'
      | 'ChipBooleanFilterComponent'
      | 'ChipFilterFieldTextComponent'
      | 'ChipsDateFilterComponent'
      | 'ChipsRelationFilterComponent'
      | 'ChipStandardFilterNumberComponent'
      | 'WrapRelationChipsFilterRelationComponent'
      | 'WrapRelationChipsFilterCategoryComponent',
      true
    > {}
}
